/*
 * Runs a two-link spear chain: a flurry, then a final thrust in the same direction. The flurry
 * calls StrikeOncePerTarget once, while DoAnim separately repeats the motion and the effect. The
 * final link reads targetDir from the flurry through PrevChainedSkill, so it must follow that
 * skill in the chain. One mastery multiplier shortens the thrust times of both.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>A flurry of thrusts, high and low. A mastery makes it faster.</summary>
public sealed class SkillSpearActive11() : WeaponSkill(SkillFamily.Spear)
{
    const float ThrustTime = .15f;

    double speedMult = 1;

    public Vector3 targetDir { get; private set; }

    protected override async GameTask Run(Lifetime use)
    {
        speedMult = By(eHeroEffect.SKILL_SPEAR_1_ATK_SPEED_UP);
        var row = RowOf(eSkillAbility.atk_power_rate_up);
        // Shortens the interval only while it still equals the table's value, so that one already
        // shortened is not divided again: 300 at a multiplier of 1.5 becomes 200, and 200 no
        // longer matches.
        if (AbilityOf(eSkillAbility.atk_power_rate_up) is { } thrusts && thrusts.RawApplyIntervalTime == row?.apply_interval)
            thrusts.SetApplyIntervalTime((int)(thrusts.RawApplyIntervalTime / speedMult));

        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        targetDir = AimDirection;
        Hold();
        ShowGhost(true);
        StrikeOncePerTarget(targetDir);
        // Not awaited, so the thrusts play while this method times the end; without a row there
        // are none.
        _ = DoAnim(use, row?.apply_count ?? 0);
        if (!await use.Seconds(abilityDuration + ThrustTime / speedMult)) return;
        ShowGhost(false);
        Release();
    }

    async GameTask DoAnim(Lifetime use, int thrusts)
    {
        for (int i = 0; i < thrusts; i++)
        {
            SpearFx();
            if (!await use.Seconds(ThrustTime / speedMult)) return;
        }
    }

    void SpearFx()
    {
        bool isLow = Dice.Looks.Next(2) == 1;
        Perform(isLow ? eAnimKey.Attack_2 : eAnimKey.Attack_1, speedMult * 3, isLoop: true);
        float askew = isLow ? 5 : 10;
        // Stray comes last because it returns the effect's child, whereas TurnTo must turn the
        // effect itself.
        SkillFx.Show(ePoolFXType.FX_Spear_Active01_Attack, unit.Position, 3).TurnTo(targetDir, Dice.Looks.Next(-askew, askew))
            .Stray(new Vector3(-.3f, .2f, -.3f), new Vector3(.3f, .5f, .3f), 8);
    }
}

/// <summary>The thrust that ends the flurry.</summary>
public sealed class SkillSpearActive12() : WeaponSkill(SkillFamily.Spear)
{
    const float WindUp = .16f, Recovery = .15f;

    protected override async GameTask Run(Lifetime use)
    {
        double speedMult = By(eHeroEffect.SKILL_SPEAR_1_ATK_SPEED_UP);
        var direction = ((SkillSpearActive11)PrevChainedSkill!).targetDir;
        Hold();
        Perform(eAnimKey.Attack_3, speedMult * 2);
        Face(direction);
        if (!await use.Seconds(WindUp / speedMult)) return;
        SkillFx.Show(ePoolFXType.FX_Spear_Active01_Final, unit.Position, 3).TurnTo(direction);
        StrikeOncePerTarget(direction, hitStop: 150);
        await ReleaseAfter(use, Recovery / speedMult);
    }
}
