/*
 * Shows a quest with a normal reward and an advert reward, each with its own cell, mark and red
 * dot. A press sends the claim to QuestSystem, and the effect is not played there: the quest's
 * completion events start PlayRewardEffect, which ends with OnReward. The advert reward is claimed
 * only after the advert reports that it was watched.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>A daily or weekly quest, with an optional second reward for watching an advert.</summary>
public sealed class CellQuestNormal : CellQuestBase
{
    const string AdPlace = "quest", Stamp = "Complete";

    CellItemView cellItemAd = null!;
    SceneObject goClearedNormal = null!, goClearedAd = null!;

    /// <summary>Called after the effect of a claimed reward.</summary>
    public Action? OnReward { get; set; }

    [PublicAPI]
    public CellItemView CellItemAd => cellItemAd;

    public bool CanGetAdReward => Data.CanGetAdReward;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        // Replaces what the base has just set from IsClearQuest, so it has to follow the base
        // call.
        goConditionClear.SetActive(Data.IsRewardNormalDone);
        goClearedNormal.SetActive(Data.IsRewardNormalDone);
        goClearedAd.SetActive(Data.IsRewardAdDone);
        cellItemNormal.SetPressable(CanGetNormalReward);
        cellItemAd.SetPressable(CanGetAdReward);
        cellItemNormal.GoNotiRedDot.SetActive(CanGetNormalReward);
        // The dot needs an ad-free player as well, while the cell can be pressed without that.
        cellItemAd.GoNotiRedDot.SetActive(CanGetAdReward && AdNetworkManager.IsAdFree);
    }

    public void OnClickRewardAd()
    {
        if (!CanGetAdReward) return;

        // The cell may be bound to another quest by the time the advert ends.
        var quest = Data;
        AdNetworkManager.ShowRewardAVIAd(AdPlace, isWatched =>
        {
            if (!isWatched) return;
            LogManager.AD_REWARD(AdPlace, LogManager.RewardName(quest.Spec!.ad_reward_id));
            _ = TryGetAdReward(quest);
        });
    }

    public override async GameTask TryGetNormalReward() => await QuestSystem.RewardQuestNormal(Data, true);

    /// <summary>
    /// Static and given its quest, so it cannot pick up the Data of a row that was bound again
    /// during the advert.
    /// </summary>
    public static async GameTask TryGetAdReward(QuestData quest) => await QuestSystem.RewardQuestAd(quest, true);

    /// <summary>
    /// Hangs on the quest's event, so a claim started outside this row plays the effect too if it
    /// raises the event.
    /// </summary>
    public void OnNormalRewardComplete() => PlayRewardEffect(cellItemNormal, goClearedNormal, isAd: false);

    public void OnAdRewardComplete() => PlayRewardEffect(cellItemAd, goClearedAd, isAd: true);

    protected override void Bind()
    {
        base.Bind();
        Subscribe(Data.OnNormalRewardComplete, OnNormalRewardComplete);
        Subscribe(Data.OnAdRewardComplete, OnAdRewardComplete);
        ShowReward(cellItemNormal, isAd: false, eItemCellViewType.QUEST_DAILY, _ => OnClickRewardNormal());
        ShowReward(cellItemAd, isAd: true, eItemCellViewType.QUEST_DAILY, _ => OnClickRewardAd());
    }

    void PlayRewardEffect(CellItemView cell, SceneObject mark, bool isAd)
    {
        cell.SendOff(QuestSystem.GetReward(Data, isAd));
        mark.Get<Animator>()?.Fire(Stamp);
        OnReward?.Invoke();
    }
}
