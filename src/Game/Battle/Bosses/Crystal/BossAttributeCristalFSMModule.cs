using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The crystal never moves: it waits, and casts its active skill whenever that is ready and it is not broken.</summary>
public sealed class BossAttributeCristalFSMModule : FighterFSMModule
{
    bool CanAct => IsInBattle && !((BreakableBoss)unit).isBreaking;

    protected override void UpdateIdleState()
    {
        if (StateLocked || !CanAct || !unit.HasTarget) return;
        if (unit.GetAvailableSkill() is not { SlotType: eSkillSlotType.ACTIVE_1 or eSkillSlotType.ACTIVE_2 or eSkillSlotType.ACTIVE_3 } skill) return;

        unit.SetCurPlayingSkill(skill);
        ChangeState(eUnitState.SKILL);
    }

    private protected override void EndSkill()
    {
        if (!CanAct || unit.CurPlayingSkill is not { Pending: true }) ChangeState(eUnitState.IDLE);
    }
}
