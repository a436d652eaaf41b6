using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The dream's battle data. Clears are settled without the server.</summary>
public sealed class BattleDreamData : StageLoopData
{
    const string At = "dream", Detail = "dream_stage_clear";

    protected override eStageType StageType => DreamSystem.GetStageType();
    protected override eGameTheme Theme => eGameTheme.DREAM;

    /// <summary>The last stage of the last chapter that is open today.</summary>
    public SpecStage GetDreamMaxStageByDay() => SpecCall.GetStageByType(StageType)
        .Where(static stage => stage.chapter_order == DreamSystem.EnabledMaxChapter).MaxBy(static stage => stage.stage_order)!;

    /// <summary>The gold bonus applies to every row. Hard currencies are only shown.</summary>
    protected override GameTask RewardStage(SpecStage stage)
    {
        foreach (var reward in SpecCall.GetStageReward(stage.reward_group_id))
        {
            if (!Utils.CheckHardCurrency(reward.item_id))
            {
                if (reward.item_id == (int)eCurrencyType.DREAM_GOLD) PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.DREAM_GOLD, reward.item_count);
                ItemSystem.AddItem(reward.item_id, WithGoldBonus(reward.item_count) * PackFactor, At, Detail);
            }
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, reward.item_id, reward.item_count, InGameManager.Hero!.Position);
        }
        return GameTask.Done;
    }
}
