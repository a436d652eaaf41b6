using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// What a unit is doing. A change of state runs the hooks of the old and the new one and plays the new one's plain motion; each frame
/// the current state's hook decides how it goes on. Heirs fill the hooks.
/// </summary>
public class UnitFSMModule : UnitModuleBase
{
    int locks;

    public eUnitState State { get; private set; }

    /// <summary>Heirs do nothing meanwhile.</summary>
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
        locks++;
        this.CancelAllTokensFor();
    }

    /// <summary>The only way out of death but a new life: no hook runs.</summary>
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

    /// <summary>Holds for so many seconds of game time from now, whatever was asked for before.</summary>
    public void SetLock(float duration) => _ = Lock(duration);

    public void SetLock(bool value) => StateLocked = value;

    public async GameTask Lock(float duration)
    {
        int mine = ++locks;
        StateLocked = true;
        await Wait.Seconds((int)(duration * 1000) * .001);
        if (mine == locks) StateLocked = false;
    }

    /// <summary>World units a second.</summary>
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

    protected override void Disabled() => locks++;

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

    /// <summary>What slows all who walk.</summary>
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
