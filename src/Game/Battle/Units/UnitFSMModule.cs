using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// A unit's state machine. A state change runs the exit and enter hooks and plays the new state's default motion; every frame the
/// current state's update hook runs, except during a hit stop. Subclasses override the hooks.
/// </summary>
public class UnitFSMModule : UnitModuleBase
{
    readonly Restartable locks = new();

    public eUnitState State { get; private set; }

    /// <summary>Subclasses make no decisions while it is set; <see cref="ChangeState"/> still works.</summary>
    public bool StateLocked { get; private set; }

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        StateLocked = false;
        State = eUnitState.NONE;
        ChangeState(eUnitState.IDLE);
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        locks.End();
        this.CancelAllTokensFor();
    }

    /// <summary>Resets the state without running hooks. The only way out of DEATH besides <see cref="Init"/>.</summary>
    public void InitState() => State = eUnitState.NONE;

    public virtual void ChangeState(eUnitState state)
    {
        if (state == State || State == eUnitState.DEATH) return;
        ExitState(State);
        State = state;
        switch (state)
        {
            case eUnitState.IDLE:
                EnterIdleState();
                unit.Anim?.PlayIdle();
                SoundManager.StopSFX(SFX.sfx_footstep);
                break;
            case eUnitState.MOVE:
                EnterMoveState();
                unit.Anim?.PlayMove();
                break;
            case eUnitState.ATTACK:
                EnterAttackState();
                break;
            case eUnitState.SKILL:
                EnterSkillState();
                break;
            case eUnitState.DEATH:
                EnterDeathState();
                unit.Anim?.PlayDeath();
                break;
            case eUnitState.STUN:
                EnterStunState();
                unit.Anim?.PlayStun();
                break;
            case eUnitState.RUSH:
                EnterRushState();
                break;
            case eUnitState.STAGE_MOVE:
                EnterStageMoveState();
                unit.Anim?.PlayStageMove();
                SoundManager.PlaySFX(SFX.sfx_footstep);
                break;
        }
    }

    /// <summary>Locks for so many seconds of game time, replacing any earlier timed lock.</summary>
    public void SetLock(float duration) => _ = Lock(duration);

    public void SetLock(bool value) => StateLocked = value;

    public async GameTask Lock(float duration)
    {
        StateLocked = true;
        if (await locks.Begin(this).Seconds((int)(duration * 1000) * .001)) StateLocked = false;
    }

    /// <summary>In world units per second.</summary>
    public virtual float GetDefaultMoveSpeed() => 1;

    public virtual void ExitState(eUnitState state) { }

    protected virtual void EnterIdleState() { }
    protected virtual void UpdateIdleState() { }
    protected virtual void EnterMoveState() { }
    protected virtual void UpdateMoveState() { }
    protected virtual void EnterAttackState() { }
    protected virtual void UpdateAttackState() { }
    protected virtual void EnterSkillState() { }
    protected virtual void UpdateSkillState() { }
    protected virtual void EnterDeathState() { }
    protected virtual void UpdateDeathState() { }
    protected virtual void EnterStunState() { }
    protected virtual void UpdateStunState() { }
    protected virtual void EnterRushState() { }
    protected virtual void UpdateRushState() { }
    protected virtual void EnterStageMoveState() { }
    protected virtual void UpdateStageMoveState() { }

    protected override void Update() => UpdateState();

    /// <summary>Returns to an interrupted state without entering it again.</summary>
    private protected void Resume(eUnitState state) => State = state;

    private protected void UpdateState()
    {
        if (!InitComplete || InGameManager.Battle != null && BattleFeelEffect.HitStop) return;
        switch (State)
        {
            case eUnitState.IDLE: UpdateIdleState(); break;
            case eUnitState.MOVE: UpdateMoveState(); break;
            case eUnitState.ATTACK: UpdateAttackState(); break;
            case eUnitState.SKILL: UpdateSkillState(); break;
            case eUnitState.DEATH: UpdateDeathState(); break;
            case eUnitState.STUN: UpdateStunState(); break;
            case eUnitState.RUSH: UpdateRushState(); break;
            case eUnitState.STAGE_MOVE: UpdateStageMoveState(); break;
        }
    }

    /// <summary>Applies slow and frostbite to a speed.</summary>
    private protected float Slowed(float speed)
    {
        if (unit.StatModule.FindBuff(eSkillAbility.cc_move_speed_down) is { } slow) speed *= (float)slow.SkillAbility.ValueRate(1);
        if (unit.StatModule.FindBuff(eSkillAbility.cc_frostbite) is { } frost) speed *= (float)frost.SkillAbility.ValueRate(3);
        return speed;
    }

    /// <summary>Neither stunned nor frozen.</summary>
    private protected bool IsAwake => unit.Module<UnitBuffModule>() is not { } buffs
        || !buffs.HasBuff(eSkillAbility.cc_stun) && !buffs.HasBuff(eSkillAbility.cc_frozen);
}
