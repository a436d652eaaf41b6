/*
 * Runs one Thunder task per target, started together but delayed by the target's place in the
 * list. Each task shows a mark, moves it with its enemy for a fixed time and then lays an attack
 * area where the mark is.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>Marks the nearest enemies one after another. Each mark follows its enemy until lightning strikes it.</summary>
public sealed class SkillShanActive21() : WeaponSkill(SkillFamily.Shan)
{
    const float Interval = .2f, Delay = .75f;

    protected override GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_SHAN_2_CRITICAL_DAMAGE_RATE_UP);
        Perform(eAnimKey.Idle);
        using var targets = FindNearest(Anywhere, CountOf(eHeroEffect.SKILL_SHAN_2_ADD_HIT));
        // Three targets get their marks after 0, .2 and .4 seconds. Each task receives its own
        // target, as the list is disposed when Run returns.
        for (int i = 0; i < targets.Count; i++) _ = Thunder(use, targets[i], i * Interval);
        return GameTask.Done;
    }

    async GameTask Thunder(Lifetime use, UnitBase offsetTarget, float volatileDelay)
    {
        if (!await use.Seconds(volatileDelay)) return;
        var mark = SkillFx.Show(ePoolFXType.FX_Shan_Active02_Attack, offsetTarget.Position);
        var life = mark.Lifetime;
        for (float leftTime = Delay; leftTime > 0; leftTime -= Time.Delta)
        {
            // After the enemy's death the mark stays at its last position, and the lightning
            // strikes there.
            if (!offsetTarget.Death) mark.WorldPosition = offsetTarget.Position;
            if (!await use.EndOfFrame() || life.IsOver) return;
        }
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, hitStop: 50);
        MakeAttackArea(mark.WorldPosition);
        SoundManager.PlaySFX(SFX.SHAN_ACTIVE22);
    }
}
