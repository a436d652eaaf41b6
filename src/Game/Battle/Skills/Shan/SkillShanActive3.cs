/*
 * Splits the skill into preparation and shot. Run applies the damage and knock-back bonuses, locks
 * or unlocks the chain and starts the motion; HitTarget then lays one attack area toward each
 * target in range. With the mastery, each of these is followed by the chained second gale, which
 * reads its direction from the first link.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>A gale from the fan toward each target.</summary>
public sealed class SkillShanActive31 : WeaponSkill
{
    /// <summary>The mastery's extra knock-back, in hundredths of a world unit.</summary>
    const int MastersPush = 400;

    public SkillShanActive31() : base(SkillFamily.Shan) => IsWaitUntilAnimEnd = true;

    public Vector3 direction { get; private set; }

    static bool HasSecondGale => Has(eHeroEffect.SKILL_SHAN_3_ADD_FLOOR);

    public override GameTask HitTarget()
    {
        using var targets = FindNearest(parameter.Range);
        // Without targets the camera still shakes, but there is no flash and no hit stop.
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: targets.Count > 0, hitStop: targets.Count > 0 ? 300 : 0);
        var look = HasSecondGale ? ePoolFXType.FX_Shan_Active03_Attack_Mastery : ePoolFXType.FX_Shan_Active03_Attack;
        foreach (var target in targets)
        {
            direction = Ground.Direction(unit.Position, target.Position);
            MakeAttackArea(unit.Position, direction);
            SkillFx.Show(look, unit.Position).TurnTo(direction);
            // Played inside the loop, because direction holds this target's line only until the
            // next pass overwrites it.
            if (HasSecondGale) PlayChainSkill();
        }
        return GameTask.Done;
    }

    protected override GameTask Run(Lifetime use)
    {
        damageMult *= By(eHeroEffect.SKILL_SHAN_3_ATK_RATE_UP_KNOCK_BACK);
        if (Rate(eHeroEffect.SKILL_SHAN_3_ATK_RATE_UP_KNOCK_BACK) > 0) PushFarther();
        LockChain(!HasSecondGale);
        SetDontPlayAutoChainSkill(true);
        Perform(eAnimKey.Attack_1);
        ShowGhost(true);
        return GameTask.Done;
    }

    /// <summary>
    /// Adds a knock-back if the skill has no row for it; otherwise raises the existing one. The
    /// raise happens only while the value still equals the row's, so repeated uses don't add up:
    /// 300 becomes 700, and the next use finds 700 instead of 300 and leaves it.
    /// </summary>
    void PushFarther()
    {
        if (RowOf(eSkillAbility.cc_knockback) is not { } row) AddTargetBuff(eSkillAbility.cc_knockback, (0, MastersPush, 1));
        else if (AbilityOf(row.type) is { } push && Math.Round(push.Value(2)) == row.argument_b) push.SetValue(2, row.argument_b + MastersPush);
    }
}

/// <summary>With a mastery, a second gale along the same line.</summary>
public sealed class SkillShanActive32Additional() : WeaponSkill(SkillFamily.Shan)
{
    protected override GameTask Run(Lifetime use)
    {
        MakeAttackArea(unit.Position, ((SkillShanActive31)PrevChainedSkill!).direction);
        return GameTask.Done;
    }
}
