/*
 * Run sets the range and opening factors first, then braces the hero and makes one attack area,
 * whose fire effect is scaled by the same range factor.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Gatling;

/// <summary>A cone of fire.</summary>
public sealed class SkillGatlingActive11 : GatlingBarrage
{
    const float HoldTime = .4f, MastersOpening = 1.5f;

    protected override GameTask Run(Lifetime use)
    {
        bool isMastered = Has(eHeroEffect.SKILL_GATLING_1_RANGE_UP);
        rangeMult = By(eHeroEffect.SKILL_GATLING_1_RANGE_UP);
        if (isMastered) degreeMult = MastersOpening;
        // Must precede the area and the effect, because it sets the direction both use.
        BraceAtTarget();
        MakeAttackArea(unit.Position, direction);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, hitStop: 150);
        ShowAtMuzzle(isMastered ? ePoolFXType.FX_Gatling_Active01_Fire_Mastery : ePoolFXType.FX_Gatling_Active01_Fire).ScaleBy(rangeMult);
        return ReleaseAfter(use, HoldTime);
    }
}
