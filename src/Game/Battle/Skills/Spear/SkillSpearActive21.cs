/*
 * Drops one spear for each randomly found target, .2 seconds apart. Run starts a DropSpear for
 * each, which spawns an effect whose SkillSpearActive21BigSpear times the fall and strikes for the
 * skill. A spear still waiting is cancelled when the use ends, but a spawned one runs on its own
 * object's lifetime.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>Large spears fall on random enemies anywhere on the field, one after another.</summary>
public sealed class SkillSpearActive21() : WeaponSkill(SkillFamily.Spear)
{
    const float Interval = .2f;

    protected override GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_SPEAR_2_CRITICAL_DAMAGE_RATE_UP);
        Perform(eAnimKey.Idle);
        // The list is disposed when Run returns, before the later spears fall, so each DropSpear
        // is given its unit and not the list.
        using var targets = FindAtRandom(Anywhere, CountOf(eHeroEffect.SKILL_SPEAR_2_ADD_HIT));
        for (int i = 0; i < targets.Count; i++) _ = DropSpear(use, targets[i], i * Interval);
        return GameTask.Done;
    }

    async GameTask DropSpear(Lifetime use, UnitBase offsetTarget, float volatileDelay)
    {
        if (!await use.Seconds(volatileDelay)) return;
        SkillFx.Show(ePoolFXType.FX_Spear_Active02_Spear, Near(offsetTarget), 7).Get<SkillSpearActive21BigSpear>()!.Play(this);
    }
}

public sealed class SkillSpearActive21BigSpear : SkillObject
{
    const float FallTime = .22f, QuiverTime = .4f, StandingTime = 1.5f;

    // Set by the template.
    public SceneObject trSpear = null!;

    /// <summary>Played at the spawn and again at the impact.</summary>
    public Effect? fxSpear;

    protected override async GameTask Run(Lifetime life)
    {
        // Clears any offset that the shakes left on a pooled spear.
        trSpear.Transform = Transform.Identity;
        if (!await life.Seconds(FallTime)) return;
        fxSpear?.Play();
        Shake.Start(trSpear, new Vector3(.6f, .6f, 0), 30, QuiverTime, static (spear, offset) => spear.Position = offset).Id(TweenId);
        Shake.Start(trSpear, new Vector3(6, 6, 0), 10, QuiverTime, static (spear, offset) => spear.Angles = offset).Id(TweenId);
        SkillFx.Show(ePoolFXType.FX_Spear_Active02_Boom, Position);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true, hitStop: 100);
        // Strikes where the spear stands, not at the target, which may have moved during the fall.
        Strike();
        await DespawnAfter(life, StandingTime);
    }
}
