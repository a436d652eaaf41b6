using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Its health stands in the stage's row.</summary>
public sealed class GemCarriageStatModule : UnitStatModule
{
    public override void SetBaseValue()
    {
        SetBaseValue(eStat.max_hp, InGameManager.Battle?.StageData?.SpecStage?.sub_arg ?? 0);
        SetBaseValue(eStat.atk_speed, 10000);
    }
}
