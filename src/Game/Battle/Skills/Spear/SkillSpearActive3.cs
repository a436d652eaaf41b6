/*
 * Runs a two-link spear chain: two quick thrusts, then a heavy one with extra repeats. The first
 * link fixes the aim in targetDir, and the second reads it through PrevChainedSkill instead of
 * aiming again, so it must follow the first in the chain. A wait that finds the use ended stops
 * the sequence.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>Two quick thrusts.</summary>
public sealed class SkillSpearActive31() : WeaponSkill(SkillFamily.Spear)
{
    public Vector3 targetDir { get; private set; }

    protected override async GameTask Run(Lifetime use)
    {
        TakeSlowBonus(eHeroEffect.SKILL_SPEAR_3_ATK_RATE_UP_SPEED_DOWN);
        Hold();
        targetDir = AimDirection;
        Face(targetDir);
        Perform(eAnimKey.Attack_3, 2);
        if (!await use.Seconds(.1)) return;
        AttackCustom();
        if (!await use.Seconds(.05)) return;
        Perform(eAnimKey.Attack_4, 2);
        if (!await use.Seconds(.25)) return;
        AttackCustom();
        await ReleaseAfter(use, .1);
    }

    void AttackCustom()
    {
        // Scatters only the effect, by up to 1 unit along the aim and 1 across it; the attack area
        // stays at the unit.
        var offset = targetDir * Dice.Looks.Next(-1f, 1f) + Ground.Turned(targetDir, 90) * Dice.Looks.Next(-1f, 1f);
        SkillFx.Show(ePoolFXType.FX_Spear_Active03_Attack, unit.Position + offset).TurnTo(targetDir);
        MakeAttackArea(unit.Position, targetDir);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
    }
}

/// <summary>The heavy follow-up thrust, repeated once for each level of a mastery.</summary>
public sealed class SkillSpearActive32() : WeaponSkill(SkillFamily.Spear)
{
    protected override async GameTask Run(Lifetime use)
    {
        TakeSlowBonus(eHeroEffect.SKILL_SPEAR_3_ATK_RATE_UP_SPEED_DOWN);
        var direction = ((SkillSpearActive31)PrevChainedSkill!).targetDir;
        Hold();
        Face(direction);
        if (!await Thrust(use, direction, eAnimKey.Attack_3, windUp: .15, recovery: .18)) return;
        // A count of 2 gives three thrusts in all, lasting .33 + 2 * .42 = 1.17 seconds; a count
        // of 0 leaves just the first.
        for (int i = 0; i < CountOf(eHeroEffect.SKILL_SPEAR_3_ADD_HIT); i++)
            if (!await Thrust(use, direction, eAnimKey.Attack_4, windUp: .27, recovery: .15)) return;
        Release();
    }

    /// <summary>
    /// Yields false once the use has ended, which makes Run leave without another thrust.
    /// </summary>
    async GameTask<bool> Thrust(Lifetime use, Vector3 direction, eAnimKey motion, double windUp, double recovery)
    {
        Perform(motion, 2);
        if (!await use.Seconds(windUp)) return false;
        SkillFx.Show(ePoolFXType.FX_Spear_Active03_Final, unit.Position, 3).TurnTo(direction);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true);
        StrikeOncePerTarget(direction, hitStop: 150);
        return await use.Seconds(recovery);
    }
}
