using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <content>Helpers that subclasses compose their skills from.</content>
public abstract partial class SkillBase
{
    /// <summary>A range that covers the whole field.</summary>
    protected const float Anywhere = 9999;

    const float SpeechTime = 2, ScatterReach = .5f;

    /// <summary>The target's position, or where it died.</summary>
    protected Vector3 AimPoint => unit.HasTarget ? unit.target!.Position : unit.LastTargetPos;

    protected Vector3 AimDirection => Ground.Direction(unit.Position, AimPoint);

    /// <summary>The muzzle of the crossbow or the gatling.</summary>
    protected Vector3 Muzzle => unit.Anim is HeroAnim view ? view.GetAimPos() : unit.Position;

    /// <summary>
    /// True while this is the owner's current skill. After a stun, a weapon switch or the end of the fight the skill may still hit, but
    /// must no longer animate or turn its owner.
    /// </summary>
    protected bool IsLeading =>
        ReferenceEquals(unit.CurPlayingSkill, this) && unit.fsmModule?.State is eUnitState.ATTACK or eUnitState.SKILL or eUnitState.RUSH;

    /// <summary>Starts the follow-up without the state machine. Ignored once the skill is back in its pool, because projectiles may call late.</summary>
    public void PlayChainSkill()
    {
        if (IsRunning && ChainedSkill is { } next) _ = next.Play();
    }

    /// <summary>A hero effect whose value is a count.</summary>
    protected static int CountOf(eHeroEffect effect) => (int)HeroEffectSystem.Value(effect);

    protected static bool Has(eHeroEffect effect) => CountOf(effect) > 0;

    /// <summary>A random point near a unit.</summary>
    protected static Vector3 Near(UnitBase target) =>
        target.Position + new Vector3(Dice.Rules.Next(-ScatterReach, ScatterReach), 0, Dice.Rules.Next(-ScatterReach, ScatterReach));

    /// <summary>Resets the multipliers to the family's bonuses. Only the first skill of a chain reports the mission.</summary>
    protected void TakeBonuses(SkillFamily family)
    {
        ResetSubParams();
        if (unit.UnitType != eUnitType.HERO) return;
        damageMult = By(family.Power);
        if (family.OnBosses is { } bosses) bossDamageMult = By(bosses);
        if (family.OnEnemies is { } enemies) normalEnemyDamageMult = By(enemies);
        if (family.Mission is { } mission && PrevChainedSkill is null) MissionConditionSystem.ReportMission(mission, 1);
    }

    /// <summary>Keeps the owner in this skill, facing the same way, until <see cref="Release"/>.</summary>
    protected void Hold() => Pending = FlipLock = true;

    protected void Release() => Pending = FlipLock = false;

    protected async GameTask ReleaseAfter(Lifetime use, double seconds)
    {
        if (await use.Seconds(seconds)) Release();
    }

    protected void Perform(eAnimKey motion, double speed = 1, bool isLoop = false)
    {
        if (IsLeading) unit.Anim?.PlaySkill(motion.ToEnumString(), isLoop, speed);
    }

    protected void Stand()
    {
        if (IsLeading) unit.Anim?.PlayIdle();
    }

    protected void Face(Vector3 direction)
    {
        if (IsLeading) unit.Anim?.SetFlip(direction.X < 0);
    }

    protected void Aim(Vector3 at, eShotAnchorType how = eShotAnchorType.IMEDIATE) => (unit.Anim as HeroAnim)?.UpdateAimBone(at, how);

    /// <summary>Switches the hero's after-image; any state change also turns it off.</summary>
    protected void ShowGhost(bool isShown)
    {
        if (IsLeading) (unit as Hero)?.SetGhost(isShown);
    }

    /// <summary>The hero shines, and calls out a special skill in a speech bubble.</summary>
    protected void Announce(string textKey)
    {
        if (IsLeading) (unit.Anim as HeroAnim)?.Flourish();
        if (InGameManager.Battle is { HasSkillCalls: false }) return;
        AutoSpeechSystem.CreateDialogue(textKey.Localize(), SpeechTime, eSpeechBubbleOrderLevel.ONE, false, eSpeechBubbleType.NORMAL);
    }

    /// <param name="more">Targets in addition to the row's target count.</param>
    protected PooledList<UnitBase> FindNearest(float range, int more = 0) =>
        BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount + more, range, eFindType.NEAR, false);

    /// <inheritdoc cref="FindNearest"/>
    protected PooledList<UnitBase> FindAtRandom(float range, int more = 0) =>
        BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount + more, range, eFindType.RANDOM, false);

    /// <summary>Makes the same area at the owner once per target in range, so more targets mean more hits on each.</summary>
    /// <param name="hitStop">In milliseconds; applied only if there is a target.</param>
    protected void StrikeOncePerTarget(Vector3 direction, int hitStop = 0)
    {
        using var targets = FindNearest(parameter.Range);
        if (hitStop > 0 && targets.Count > 0) _ = BattleFeelEffect.SetHitStop(hitStop);
        for (int i = 0; i < targets.Count; i++) MakeAttackArea(unit.Position, direction);
    }

    /// <summary>Runs the step now and then at every interval, until the skill is cleared.</summary>
    protected void Every(float interval, int times, Action step) => Tweens.Sequence().Call(step).Pause(interval).Tween.Loops(times).Id(TweenId);

    /// <summary>Creates a field of repeated hits at the owner's position, with a camera shake for each.</summary>
    protected void LayField(ePoolFXType look, float removeTime)
    {
        CameraManager.FlashEffect();
        MakeAttackArea(unit.Position);
        _ = SkillFx.Show(look, unit.Position, removeTime).StopAfter(abilityDuration);
        if (listVolatileAbility is not [var blow, ..]) return;
        Every(blow.ApplyIntervalTime, blow.ApplyCount, static () => CameraManager.VibrateCamera(eCameraVibrate.VERY_WEAK));
    }

    protected void LockChain(bool isLocked) => ChainedSkill?.Parameter!.SetChainLock(isLocked);

    /// <summary>The skill's ability of this type, including changes by bonuses.</summary>
    protected SkillAbilityData? AbilityOf(eSkillAbility type)
    {
        return FirstIn(listVolatileAbility) ?? FirstIn(listTargetBuff);

        SkillAbilityData? FirstIn(List<SkillAbilityData> abilities)
        {
            foreach (var ability in abilities)
                if (ability.Type == type) return ability;
            return null;
        }
    }

    /// <summary>The unmodified table row. Comparing with it tells whether a bonus was already applied.</summary>
    protected SpecSkillAbilityLink? RowOf(eSkillAbility type)
    {
        var rows = SpecCall.GetSkillAbilityLink(Spec.id);
        for (int i = 0; i < rows.Count; i++)
            if (rows[i].type == type) return rows[i];
        return null;
    }

    /// <summary>Adds an ability for targets, unless the skill has one of this type. Times are in milliseconds.</summary>
    protected void AddTargetBuff(eSkillAbility type, (double A, double B, double C) values = default, int retention = 0,
        int count = 1, int interval = 0)
    {
        if (AbilityOf(type) is not null) return;
        listTargetBuff.Add(new SkillAbilityData(unit, type, values.A, values.B, values.C, count, interval, retentionTime: retention));
    }

    /// <summary>Applies a mastery that raises damage and halves the targets' speed for three seconds.</summary>
    protected void TakeSlowBonus(eHeroEffect mastery, int count = 1, int interval = 0)
    {
        damageMult *= By(mastery);
        if (Rate(mastery) > 0) AddTargetBuff(eSkillAbility.cc_move_speed_down, (5000, 0, 0), retention: 3000, count, interval);
    }
}
