/*
 * Drives a monster through idle, walking, attacking and using skills, one step per update. Idle is
 * a stopover that leads to walking as soon as the battle runs; walking asks the unit for a usable
 * skill and otherwise approaches the target. Use stores the skill and changes state, the base
 * class plays it on entry, and EndSkill leads back to idle.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>A monster's state machine: it walks toward its target until one of its skills is usable.</summary>
public class EnemyFSMModule : FighterFSMModule
{
    /// <summary>Hysteresis: a waiting monster walks again only when pushed this much farther away.</summary>
    const float Patience = .3f;

    /// <summary>It stands next to its target and waits for a cool-down.</summary>
    public bool IsWaiting { get; private set; }

    public override float GetDefaultMoveSpeed() => Slowed(SpecCall.Option(eOption.ENEMY_DEFAULT_MOVE_SPEED) * .0001f);

    public virtual void Move(Vector3 velocity) => unit.Object.CustomMove(velocity);

    /// <summary>
    /// Waiting belongs to one stay in a state, so the next approach starts again without the extra
    /// margin.
    /// </summary>
    public override void ExitState(eUnitState state) => IsWaiting = false;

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
        if (!unit.HasTarget) ChangeState(eUnitState.IDLE);
        else if (skill is not null) Use(skill);
        else if (!unit.IsForceMoving) Approach(unit.target!, speed);
    }

    protected override void UpdateAttackState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        var skill = unit.GetAvailableSkill();
        // With no usable skill EndSkill decides whether to leave. A usable active skill takes over
        // at once, while a usable normal attack changes nothing here.
        if (skill is null) EndSkill();
        else if (skill.SlotType != eSkillSlotType.NORMAL_ATTACK) Use(skill);
    }

    protected virtual void Approach(UnitBase target, float speed)
    {
        // The margin is 0 while walking and .3 while waiting: a target that drifts .2 out of touch
        // starts no new walk, one at .4 does.
        bool isThere = Jostle.Touches(unit, target, IsWaiting ? Patience : 0);
        // The animation changes only when the answer does, so it is not started anew on every
        // update.
        if (isThere != IsWaiting)
        {
            IsWaiting = isThere;
            if (isThere) unit.Anim?.PlayIdle();
            else unit.Anim?.PlayMove();
        }
        if (!isThere) Move(Ground.Direction(unit.Position, target.Position) * speed);
    }

    private protected void Use(SkillBase skill)
    {
        if (skill.SlotType is not (eSkillSlotType.NORMAL_ATTACK or eSkillSlotType.ACTIVE_1 or eSkillSlotType.ACTIVE_2
            or eSkillSlotType.ACTIVE_3)) return;
        // The skill must be set before the state changes, because entering the attack or skill
        // state plays CurPlayingSkill.
        unit.SetCurPlayingSkill(skill);
        ChangeState(skill.SlotType == eSkillSlotType.NORMAL_ATTACK ? eUnitState.ATTACK : eUnitState.SKILL);
    }

    private protected override void EndSkill()
    {
        if (unit.CurPlayingSkill is not ({ IsWaitUntilAnimEnd: true } or { Pending: true })) ChangeState(eUnitState.IDLE);
    }
}
