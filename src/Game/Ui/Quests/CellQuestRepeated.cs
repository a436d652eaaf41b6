/*
 * Shows a repeatable quest and how many times its reward is due. A claim goes through
 * TryGetReward, which logs it, plays the effect and refreshes the whole popup.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>A quest that pays again each time its target is reached.</summary>
public sealed class CellQuestRepeated : CellQuestTitled
{
    Label txtRewardableCount = null!;
    SceneObject goRewardableCount = null!;

    /// <summary>
    /// The count last written to the label. It starts at 0, which needs no text because the badge
    /// appears only from 2.
    /// </summary>
    int shownTimes;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        // Whole division: a count of 25 with a target of 10 gives 2. A target of 0 gives 0 instead
        // of dividing by zero.
        int times = Data.MaxValue == 0 ? 0 : Data.Count / Data.MaxValue;
        goRewardableCount.SetActive(times > 1);
        if (times != shownTimes) txtRewardableCount.TextLocalize("PopupQuest_Repeat_Count", shownTimes = times);
    }

    [PublicAPI]
    public void OnClickReward() => _ = TryGetReward();

    public override GameTask TryGetNormalReward() => TryGetReward();

    public async GameTask TryGetReward()
    {
        if (!CanGetNormalReward) return;

        // Kept before the wait, so the log names the claimed quest even if the row is bound again
        // meanwhile.
        var row = Data.Spec!;
        if (await QuestSystem.RewardQuestRepeated(Data))
        {
            LogManager.QUEST_COMPLETE(
                $"{row.id}", row.category.ToEnumString(), row.type.ToEnumString(), $"{row.normal_reward_id}", $"{row.normal_reward_count}", "normal");
            if (IsRunning) PlayRewardEffect();
        }
        // A repeated claim raises no quest event.
        if (IsRunning) Popup?.UpdateView();
    }

    public void PlayRewardEffect() => cellItemNormal.SendOff(QuestSystem.GetReward(Data, isAd: false));
}
