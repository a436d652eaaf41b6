/*
 * Run waits out the wind-up, draws its targets once and starts one DropArrow for each, then
 * releases the hero without waiting for the bolts. Each DropArrow sleeps for its own delay on the
 * shared use, and one whose wait is cut short does nothing.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.CrossBow;

/// <summary>After a wind-up, large bolts fall on random enemies, one after another.</summary>
public sealed class SkillCrossBowActive21() : WeaponSkill(SkillFamily.CrossBow)
{
    const float WindUp = .3f, Interval = .2f;

    protected override async GameTask Run(Lifetime use)
    {
        criticalDamageMult = By(eHeroEffect.SKILL_CROSSBOW_2_CRITICAL_DAMAGE_RATE_UP);
        rangeMult = By(eHeroEffect.SKILL_CROSSBOW_2_RANGE_UP);
        Hold();
        ShowGhost(true);
        Aim(unit.Position + Vector3.UnitZ);
        Perform(eAnimKey.Attack_1);
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        SkillFx.Show(ePoolFXType.FX_CrossBow_Active03_Ready, unit.Position);
        if (!await use.Seconds(WindUp)) return;
        using var targets = FindAtRandom(parameter.Range);
        // The third target, i = 2, is due .4 seconds after the first. The pooled list is given
        // back when Run ends, so each drop receives its unit and not the list.
        for (int i = 0; i < targets.Count; i++) _ = DropArrow(use, targets[i], i * Interval);
        Release();
    }

    async GameTask DropArrow(Lifetime use, UnitBase offsetTarget, float volatileDelay)
    {
        if (!await use.Seconds(volatileDelay)) return;
        var place = Near(offsetTarget);
        bool isMastered = Has(eHeroEffect.SKILL_CROSSBOW_2_RANGE_UP);
        SkillFx.Show(isMastered ? ePoolFXType.FX_CrossBow_Active03_Attack_Mastery : ePoolFXType.FX_CrossBow_Active03_Attack, place);
        MakeAttackArea(place);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true, hitStop: 150);
    }
}
