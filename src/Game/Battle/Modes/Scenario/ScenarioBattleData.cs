using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A story stage. It needs no ticket and pays only for its first clear; the prologue never pays.</summary>
public sealed class ScenarioBattleData() : DungeonBattleData(eDungeonType.SCENARIO, eStageType.DUNGEON_SCENARIO)
{
    protected override bool SavesAtOnce => false;

    public override GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        bool isFirstClear = SpecStage!.stage_order > PDManager.Data.Dungeon.GetDungeon(DungeonType).HighestClearStage;
        RecordClear();

        List<RewardData>? rewards = isFirstClear ? [] : null;
        if (rewards is null) ReturnToStage(null, null);
        else
        {
            foreach (var row in RewardRows) ItemSystem.AddItem(row.item_id, row.item_count, At, Detail, rewards);
            ShowRewards(rewards);
        }

        LogClear(rewards);
        if (isValid) onComplete?.Invoke();
        return GameTask.Done;
    }
}
