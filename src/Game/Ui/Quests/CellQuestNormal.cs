using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>A quest of the day or of the week, perhaps with a second reward behind an advertisement.</summary>
public sealed class CellQuestNormal : CellQuestBase
{
    const string AdPlace = "quest", Stamp = "Complete";

    CellItemView cellItemAd = null!;
    SceneObject goClearedNormal = null!, goClearedAd = null!, goButtonAd = null!;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        goButtonAd.SetActive(Data.CanGetAdReward && Data.IsRewardNormalDone);
        goClearedNormal.SetActive(Data.IsRewardNormalDone);
        goClearedAd.SetActive(Data.IsRewardAdDone);
        cellItemNormal.SetPressable(Data.CanGetNormalReward);
        cellItemAd.SetPressable(Data.CanGetAdReward);
        cellItemNormal.GoNotiRedDot.SetActive(Data.CanGetNormalReward);
        cellItemAd.GoNotiRedDot.SetActive(Data.CanGetAdReward && QuestSystem.IsAdFree);
    }

    public void OnClickRewardAd()
    {
        // The row may show another quest by the time the advertisement is over.
        var quest = Data;
        if (quest.CanGetAdReward) AdNetworkManager.ShowRewardAVIAd(AdPlace, isWatched => _ = TryGetAdReward(quest, isWatched));
    }

    protected override async GameTask TryGetNormalReward() => await QuestSystem.RewardQuestNormal(Data, true);

    protected override void Bind()
    {
        base.Bind();
        Subscribe(Data.OnNormalRewardComplete, OnNormalRewardComplete);
        Subscribe(Data.OnAdRewardComplete, OnAdRewardComplete);
        ShowReward(cellItemNormal, isAd: false, eItemCellViewType.QUEST_DAILY, _ => OnClickRewardNormal());
        ShowReward(cellItemAd, isAd: true, eItemCellViewType.QUEST_DAILY, _ => OnClickRewardAd());
    }

    static async GameTask TryGetAdReward(QuestData quest, bool isWatched)
    {
        if (!isWatched) return;
        LogManager.AD_REWARD(AdPlace, LogManager.RewardName(quest.Spec!.ad_reward_id));
        await QuestSystem.RewardQuestAd(quest, true);
    }

    void OnNormalRewardComplete() => Celebrate(cellItemNormal, goClearedNormal, isAd: false);

    void OnAdRewardComplete() => Celebrate(cellItemAd, goClearedAd, isAd: true);

    void Celebrate(CellItemView cell, SceneObject mark, bool isAd)
    {
        cell.SendOff(QuestSystem.GetReward(Data, isAd));
        mark.Get<Animator>()?.Fire(Stamp);
    }
}
