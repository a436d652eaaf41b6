using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Game.Ui.Passes;

/// <summary>One mission of the season. Its reward count is experience for the pass.</summary>
public sealed class SlotSeasonPassQuest : CellSingleRewardQuest
{
    SceneObject goReceiveOff = null!, goDailyMissionTag = null!, goSesasonMissionTag = null!;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        goDailyMissionTag.SetActive(Data.Spec!.category == eQuestCategory.SEASON_PASS_DAILY);
        goSesasonMissionTag.SetActive(Data.Spec.category == eQuestCategory.SEASON_PASS_SEASON);
        goReceiveOff.SetActive(!CanGetNormalReward && !Data.IsRewardNormalDone);
    }

    public override async GameTask TryGetNormalReward()
    {
        // The slot may be bound to another quest during the claim.
        var quest = Data;
        if (!quest.CanGetNormalReward) return;
        if (await QuestSystem.RewardQuestNormal(quest, false)) SeasonPassSystem.AddPoint((int)quest.Spec!.normal_reward_count);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_SEASON | eRedDotFlag.QUEST);
    }
}
