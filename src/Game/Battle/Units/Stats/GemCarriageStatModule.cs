using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Takes the carriage's maximum HP from the stage row.</summary>
public sealed class GemCarriageStatModule : UnitStatModule
{
    public override void SetBaseValue()
    {
        SetBaseValue(eStat.max_hp, InGameManager.Battle?.StageData?.SpecStage?.sub_arg ?? 0);
        SetBaseValue(eStat.atk_speed, 10000);
    }
}
