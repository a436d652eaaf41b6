using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The crystal never moves: it waits, and casts its active skill whenever that is ready and it is not broken.</summary>
public sealed class BossAttributeCristalFSMModule : UnitFSMModule
{
    bool CanAct => InGameManager.Battle is { State: eBattleState.BATTLE } && !((BreakableBoss)unit).isBreaking;

    protected override void UpdateIdleState()
    {
        if (StateLocked || !CanAct || !unit.HasTarget) return;
        if (unit.GetAvailableSkill() is not { SlotType: eSkillSlotType.ACTIVE_1 or eSkillSlotType.ACTIVE_2 or eSkillSlotType.ACTIVE_3 } skill) return;

        unit.SetCurPlayingSkill(skill);
        ChangeState(eUnitState.SKILL);
    }

    protected override void EnterSkillState() => _ = unit.CurPlayingSkill!.Play();

    protected override void UpdateSkillState()
    {
        if (StateLocked && unit.HasTarget) return;
        if (!CanAct || unit.CurPlayingSkill is not { Pending: true }) ChangeState(eUnitState.IDLE);
    }

    protected override void UpdateStunState()
    {
        var buffs = unit.Module<UnitBuffModule>()!;
        if (!buffs.HasBuff(eSkillAbility.cc_stun) && !buffs.HasBuff(eSkillAbility.cc_frozen)) ChangeState(eUnitState.IDLE);
    }
}
