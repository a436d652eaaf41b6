using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>A quest that pays again each time its target is reached.</summary>
public sealed class CellQuestRepeated : CellQuestTitled
{
    Label txtRewardableCount = null!;
    SceneObject goRewardableCount = null!;

    int shownTimes;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        int times = Data.MaxValue == 0 ? 0 : Data.Count / Data.MaxValue;
        goRewardableCount.SetActive(times > 1);
        if (times != shownTimes) txtRewardableCount.TextLocalize("PopupQuest_Repeat_Count", shownTimes = times);
    }

    /// <summary>Its reward was taken, which no event of the quest tells.</summary>
    public void Celebrate() => cellItemNormal.SendOff(QuestSystem.GetReward(Data, isAd: false));

    protected override async GameTask TryGetNormalReward()
    {
        if (!await QuestSystem.RewardQuestRepeated(Data) || !IsRunning) return;
        Celebrate();
        UpdateView();
    }
}
