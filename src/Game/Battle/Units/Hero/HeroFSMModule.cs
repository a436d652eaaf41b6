/*
 * Turns the joystick, the target and the usable skills into the hero's states. Update refreshes
 * target and facing before the base class runs, because the state handlers read them. Use stores
 * the chosen skill on the hero and enters the state that StateFor gives for it; EndSkill later
 * leads on to a follow-up or to idle. A guardian skill is the exception: it is summoned without a
 * change of state.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The hero's automatic fighting. In MOVE he asks for a usable skill every frame, and walks toward his target while there is none.
/// The joystick overrides it.
/// </summary>
public sealed class HeroFSMModule : FighterFSMModule
{
    /// <summary>
    /// Multiplies the normal speed during a stage walk.
    /// </summary>
    const float StagePace = 2.5f;

    /// <summary>During a stage walk he steers back to z = 0 when farther from it than this.</summary>
    const float Road = .3f;

    Hero hero = null!;

    public override void Init(UnitBase unit)
    {
        // Must come before the base Init, since ChangeState and ExitState use this field and may
        // be called from there.
        hero = (Hero)unit;
        base.Init(unit);
    }

    public override void ChangeState(eUnitState state)
    {
        base.ChangeState(state);
        (hero.Anim as HeroAnim)?.ShowHideRushEffect(state);
    }

    /// <summary>
    /// Leaving a state switches the after-image off, so a state that shows it need not clean up.
    /// </summary>
    public override void ExitState(eUnitState state)
    {
        if (InitComplete) hero.SetGhost(false);
    }

    /// <summary>
    /// The option counts in ten-thousandths: 30000 is a speed of 3 before Slowed.
    /// </summary>
    public override float GetDefaultMoveSpeed() => Slowed(SpecCall.Option(eOption.HERO_DEFAULT_MOVE_SPEED) * .0001f);

    protected override void Update()
    {
        if (!InitComplete) return;
        hero.UpdateFindTarget();
        hero.UpdateDirection();
        base.Update();
    }

    protected override void UpdateIdleState()
    {
        if (StateLocked) return;
        // Dropping the skill also drops its TargetLock and FlipLock, so the next frame can choose
        // and face a new target.
        hero.SetCurPlayingSkill(null);
        if (IsInBattle && (hero.HasTarget || InGameUI.GetJoystickMove(out _))) ChangeState(eUnitState.MOVE);
    }

    protected override void UpdateMoveState()
    {
        if (IsHeld) return;
        hero.SetCurPlayingSkill(null);
        float speed = GetDefaultMoveSpeed();
        var skill = hero.GetAvailableSkill();
        // The order is the priority: joystick, missing target, weapon switch, skill, walk. In auto
        // mode a switch that is ready therefore goes before a usable skill. It only sets the next
        // slot in the record, wrapping from the last to 0; the record's event then reaches
        // Hero.ChangeWeapon through the weapon module, which restarts the cool-down.
        if (InGameUI.GetJoystickMove(out var stick)) Walk(new Vector3(stick.X, 0, stick.Y) * speed);
        else if (!hero.HasTarget) ChangeState(eUnitState.IDLE);
        else if (InGameManager.IsAuto && hero.CanChangeWeapon())
            PDManager.Data.Weapon.SetSelectedIdx((PDManager.Data.Weapon.SelectedIdx + 1) % PlayerWeapon.Slots);
        else if (skill is not null) Use(skill);
        else Walk(Ground.Direction(hero.Position, hero.target!.Position) * speed);
    }

    protected override void EnterRushState() => PlaySkill();

    protected override void UpdateAttackState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        var skill = hero.GetAvailableSkill();
        if (InGameUI.GetJoystickMove(out _))
        {
            ChangeState(eUnitState.MOVE);
            return;
        }
        if (skill is not null)
        {
            // An active or costume skill breaks into the attack, and a guardian is summoned beside
            // it. A usable normal attack or rush changes nothing, and EndSkill waits for a frame
            // without a usable skill.
            if (StateFor(skill) != eUnitState.ATTACK && StateFor(skill) != eUnitState.RUSH) Use(skill);
            return;
        }
        EndSkill();
    }

    protected override void UpdateRushState()
    {
        if (IsHeld) return;
        if (!IsInBattle) ChangeState(eUnitState.IDLE);
        if (InGameUI.GetJoystickMove(out _)) ChangeState(eUnitState.MOVE);
        else if (!hero.HasTarget) ChangeState(eUnitState.IDLE);
        else EndSkill();
    }

    /// <summary>Unlike a monster he does not return to the skill that the stun interrupted.</summary>
    protected override void UpdateStunState()
    {
        if (!StateLocked && IsAwake) ChangeState(eUnitState.IDLE);
    }

    protected override void UpdateStageMoveState()
    {
        hero.Anim?.SetFlip(false);
        float z = hero.Position.Z;
        // At z = .4 the sideways part is -.5, so he drifts back at half his forward pace. The
        // vector is not normalised, which keeps the forward speed the same while he steers.
        var direction = new Vector3(1, 0, z > Road ? -.5f : z < -Road ? .5f : 0);
        hero.Object.CustomMove(direction * (GetDefaultMoveSpeed() * StagePace));
    }

    static eUnitState StateFor(SkillBase skill) => skill.SlotType switch
    {
        eSkillSlotType.NORMAL_ATTACK or eSkillSlotType.NORMAL_ATTACK2 => eUnitState.ATTACK,
        eSkillSlotType.RUSH => eUnitState.RUSH,
        eSkillSlotType.ACTIVE_1 or eSkillSlotType.ACTIVE_2 or eSkillSlotType.ACTIVE_3 or eSkillSlotType.ACTIVE_COSTUME => eUnitState.SKILL,
        _ => eUnitState.NONE,
    };

    void Use(SkillBase skill)
    {
        if (skill.SlotType == eSkillSlotType.GUARDIAN)
        {
            // Not awaited: the summon runs on its own while the current state continues.
            _ = hero.UseGuardianSkill();
            return;
        }
        // Slots without a state give NONE and are ignored. The comparison relies on the playable
        // states having values above NONE.
        if (StateFor(skill) is not (> eUnitState.NONE and var state)) return;
        // The skill is stored first, because entering RUSH plays it at once.
        hero.SetCurPlayingSkill(skill);
        ChangeState(state);
    }

    private protected override void PlaySkill()
    {
        // ChangeWeapon sets this flag for GetAvailableSkill, and the first skill played after the
        // switch uses it up.
        hero.SetDashFirst(false);
        base.PlaySkill();
    }

    /// <summary>Moves on to the follow-up or to idle once the skill is over.</summary>
    private protected override void EndSkill()
    {
        // While the skill is pending or waits for its animation, the state stays; the handlers ask
        // again on later frames.
        if (hero.CurPlayingSkill is { IsWaitUntilAnimEnd: true } or { Pending: true }) return;
        if (!hero.HasTarget) ChangeState(eUnitState.IDLE);
        hero.PlayChainOrIdle();
    }

    void Walk(Vector3 velocity)
    {
        // A forced movement takes precedence, so his own step is dropped meanwhile.
        if (!hero.IsForceMoving) hero.Object.CustomMove(velocity);
    }
}
