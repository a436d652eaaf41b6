/*
 * Runs a monster's fight as a cycle of states. Idle leads to walking once the battle runs, and
 * walking either uses an available skill or moves toward the target. Use stores the skill and
 * switches state, entering that state plays it, and EndSkill returns to idle, from where the cycle
 * starts again.
 */
namespace Thornvale.Game.Battle.Units;

/// <summary>How a monster fights: it walks to its target until it can do something to it.</summary>
public class EnemyFSMModule : UnitFSMModule
{
    private protected static bool IsInBattle => InGameManager.Battle is { State: eBattleState.BATTLE };

    bool IsHeld => StateLocked && unit.HasTarget;

    /// <summary>
    /// The option counts in ten-thousandths: 300 gives .03 before Slowed is applied.
    /// </summary>
    public override float GetDefaultMoveSpeed() => Slowed(SpecCall.Option(eOption.ENEMY_DEFAULT_MOVE_SPEED) * .0001f);

    /// <summary>No farther than up to its target.</summary>
    public virtual void Move(Vector3 velocity)
    {
        // This reads the target, so one must be set; UpdateMoveState checks HasTarget before it
        // calls.
        if (!Jostle.Touches(unit, unit.target!)) unit.Object.CustomMove(velocity);
    }

    protected override void Update()
    {
        if (StateLocked || !InitComplete) return;
        unit.UpdateDirection();
        base.Update();
    }

    protected override void UpdateIdleState()
    {
        if (StateLocked) return;
        unit.SetCurPlayingSkill(null);
        if (IsInBattle) ChangeState(eUnitState.MOVE);
    }

    protected override void UpdateMoveState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        float speed = GetDefaultMoveSpeed();
        var skill = unit.GetAvailableSkill();
        // The order matters: a lost target ends the walk before a skill is used on it, and a
        // usable skill goes before another step. A unit under a forced move takes no step of its
        // own.
        if (!unit.HasTarget) ChangeState(eUnitState.IDLE);
        else if (skill is not null) Use(skill);
        else if (!unit.IsForceMoving) Move(Ground.Direction(unit.Position, unit.target!.Position) * speed);
    }

    protected override void EnterAttackState() => PlaySkill();
    protected override void EnterSkillState() => PlaySkill();

    protected override void UpdateAttackState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        var skill = unit.GetAvailableSkill();
        // A usable normal attack leaves the state as it is, while an active skill replaces the
        // attack at once.
        if (skill is null) EndSkill();
        else if (skill.SlotType != eSkillSlotType.NORMAL_ATTACK) Use(skill);
    }

    protected override void UpdateSkillState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        // A skill that does not hold its owner is left on the first update after it was played.
        EndSkill();
    }

    protected override void UpdateStunState()
    {
        // Both the lock and the stun must be over; the monster then starts again from idle.
        if (!StateLocked && IsAwake) ChangeState(eUnitState.IDLE);
    }

    protected override void EnterDeathState() => unit.CurPlayingSkill?.Clear();

    void Use(SkillBase skill)
    {
        if (skill.SlotType is not (eSkillSlotType.NORMAL_ATTACK or eSkillSlotType.ACTIVE_1 or eSkillSlotType.ACTIVE_2 or eSkillSlotType.ACTIVE_3)) return;
        // PlaySkill reads CurPlayingSkill on entry, so the skill has to be set before the state
        // changes.
        unit.SetCurPlayingSkill(skill);
        ChangeState(skill.SlotType == eSkillSlotType.NORMAL_ATTACK ? eUnitState.ATTACK : eUnitState.SKILL);
    }

    void PlaySkill()
    {
        if (unit.CurPlayingSkill is { } skill) _ = skill.Play();
    }

    void EndSkill()
    {
        // Only a skill that waits for its animation or is still pending keeps the state; with no
        // current skill the pattern also fails and the monster becomes idle.
        if (unit.CurPlayingSkill is not ({ IsWaitUntilAnimEnd: true } or { Pending: true })) ChangeState(eUnitState.IDLE);
    }
}
