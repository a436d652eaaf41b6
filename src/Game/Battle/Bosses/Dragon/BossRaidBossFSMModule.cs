using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The dragon never walks: it floats to its target's height and casts. While it sleeps or wakes, its state is NONE.</summary>
public sealed class BossRaidBossFSMModule : EnemyFSMModule
{
    const float LevelWithin = .3f, WakeSeconds = 1;
    const int ThirdSkillPhase = 2;

    public enum eCustomState { Sleep = 0, Wake = 1 }

    public bool IsAsleep { get; private set; }

    public override void Init(UnitBase unit)
    {
        IsAsleep = false;
        base.Init(unit);
    }

    public override float GetDefaultMoveSpeed() => 1;

    public override void ChangeState(eUnitState state)
    {
        // The end of a stun leads to IDLE, and would wake it.
        if (IsAsleep && state == eUnitState.STUN) return;
        IsAsleep = false;
        base.ChangeState(state == eUnitState.IDLE && !IsAwake ? eUnitState.STUN : state);
    }

    public void ChangeCustomState(eCustomState customState)
    {
        ExitState(State);
        InitState();
        this.CancelTask(nameof(WakeState));
        if (customState == eCustomState.Sleep) SleepState();
        else _ = WakeState();
    }

    public void SleepState()
    {
        IsAsleep = true;
        unit.Anim!.PlayerCustomAnim(nameof(eCustomState.Sleep), false, 1);
    }

    public async GameTask WakeState()
    {
        IsAsleep = false;
        unit.Anim!.PlayerCustomAnim(nameof(eCustomState.Wake), false, 1);
        SoundManager.PlaySFX(SFX.sfx_monsters_growl);
        await Wait.Seconds(WakeSeconds, this.GetTaskToken(nameof(WakeState)));
        if (State == eUnitState.NONE) ChangeState(eUnitState.IDLE);
    }

    protected override void UpdateMoveState()
    {
        if (StateLocked && unit.HasTarget) return;
        if (!IsInBattle || !unit.HasTarget)
        {
            ChangeState(eUnitState.IDLE);
            return;
        }

        float rise = unit.target!.Position.Y - unit.Position.Y;
        if (MathF.Abs(rise) < LevelWithin && unit.GetAvailableSkill() is { } skill)
        {
            if (skill.SlotType != eSkillSlotType.ACTIVE_3 || InGameManager.Battle is IDamageRace { CurPhase: ThirdSkillPhase }) Use(skill);
        }
        // It stops at the target's height, where a full step each frame would make it tremble.
        else if (!unit.IsForceMoving && MathF.Abs(rise) > Time.Delta) Move(new Vector3(0, MathF.Sign(rise) * GetDefaultMoveSpeed(), 0));
    }
}
