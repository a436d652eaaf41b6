using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>What the state machines of the hero and of his enemies share: they play skills and recover from stuns.</summary>
public abstract class FighterFSMModule : UnitFSMModule
{
    private protected static bool IsInBattle => InGameManager.Battle is { State: eBattleState.BATTLE };

    /// <summary>A locked unit without a target still becomes idle.</summary>
    private protected bool IsHeld => StateLocked && unit.HasTarget;

    protected override void EnterAttackState() => PlaySkill();
    protected override void EnterSkillState() => PlaySkill();

    protected override void UpdateSkillState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        EndSkill();
    }

    /// <summary>A stun does not end a skill that keeps its owner by itself, so the owner returns to it.</summary>
    protected override void UpdateStunState()
    {
        if (StateLocked || !IsAwake) return;
        if (unit.CurPlayingSkill is { Pending: true })
        {
            Resume(eUnitState.SKILL);
            unit.Anim?.EndStun();
        }
        else ChangeState(eUnitState.IDLE);
    }

    protected override void EnterDeathState() => unit.CurPlayingSkill?.Clear();

    /// <summary>Leaves the state once the skill is over.</summary>
    private protected abstract void EndSkill();

    private protected virtual void PlaySkill()
    {
        if (unit.CurPlayingSkill is { } skill) _ = skill.Play();
    }
}
