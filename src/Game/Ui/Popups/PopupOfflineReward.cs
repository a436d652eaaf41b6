/*
 * Builds a reward from the offline minutes and the theme, lists it in cells, and grants it once,
 * either plain or with extra copies after an ad. The reward field carries the state: SetRewardInfo
 * fills it, claiming or hiding clears it, and each claim path checks it for null. After a claim
 * the icons fly off and a short timer closes the popup.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Offers the offline reward. If it is closed without claiming, the reward is offered again later.</summary>
[Popup(ePopupType.OFFLINE_REWARD)]
public sealed class PopupOfflineReward : PopupBase
{
    const string CloseTrigger = "Close";
    const int ExpItem = 1001, ItemIcons = 3, ExpIcons = 10;

    /// <summary>Seconds between claiming and closing.</summary>
    const float Afterglow = .5f;

    readonly List<CellOfflineReward> listCell = [];
    SceneObject trCellRoot = null!;
    CellOfflineReward cellExp = null!;
    Animator animPanel = null!;
    Label txtOfflineTime = null!, txtOfflinetimeMax = null!, txtAd = null!;

    /// <summary>Null once claimed.</summary>
    OfflineReward? reward;

    public void SetRewardInfo(long minutes, eGameTheme theme)
    {
        reward = new OfflineReward(minutes, theme);
        // With no items there is nothing to list, so the popup closes before any cell is filled.
        if (reward.Items.Count == 0)
        {
            OnClickClose();
            return;
        }

        Utils.SetCellListSize(listCell, reward.Items.Count, trCellRoot, ePoolUIType.Slot_OfflineReward);
        for (int i = 0; i < listCell.Count; i++) listCell[i].Init(reward.Items[i]);
        cellExp.Object.SetActive(reward.Exp > 0);
        cellExp.Object.SetLast();
        cellExp.Init(SpecCall.GetItemById(ExpItem)!, Utils.GetAlphabetText(reward.Exp));

        // 135 minutes are passed as 2 and 15.
        txtOfflineTime.TextLocalize("OfflineReward_Description", minutes / 60, minutes % 60);
        txtOfflinetimeMax.TextLocalize("OfflineReward_RewardStandard", SpecCall.Option(eOption.OFFLINE_REWARD_MAX_TIME));
        // AdMult counts extra copies, so the label adds the base one: an AdMult of 1 reads as 2.
        txtAd.TextLocalize("OfflineReward_GetWithAd", OfflineReward.AdMult + 1);
    }

    public void OnClickGetNow() => GetReward(0);

    public void OnClickGetRewardWithAD()
    {
        if (reward is not null) AdNetworkManager.ShowRewardAVIAd(OfflineReward.Place, OnAdClosed);
    }

    /// <param name="mult">The number of extra copies of the reward.</param>
    public void GetReward(int mult)
    {
        if (reward is not { } taken) return;
        // Cleared before granting, so that a second click before the popup closes finds nothing to
        // claim.
        reward = null;
        taken.Grant(mult);

        for (int i = 0; i < listCell.Count; i++) Fly(taken.Items[i].Spec.id, ItemIcons, listCell[i], isBounce: true);
        if (taken.Exp > 0) Fly(ExpItem, ExpIcons, cellExp, isBounce: false);
        SoundManager.PlaySFX(SFX.sfx_reward);
        animPanel.Fire(CloseTrigger);
        CloseAfter(Pause.RealSeconds(Afterglow));
    }

    public override void Hide()
    {
        // Read first, because base.Hide ends the open state; a call on a hidden popup must not
        // trigger ShowLayer.
        bool wasOpen = IsOpen;
        reward = null;
        base.Hide();
        if (wasOpen && PDManager.Theme == eGameTheme.NORMAL) PopupManager.ShowLayer();
    }

    void OnAdClosed(bool isWatched)
    {
        // The popup may have been closed, or the reward claimed, while the ad ran.
        if (!isWatched || reward is null) return;
        LogManager.AD_REWARD(OfflineReward.Place, string.Join(';', reward.Items.Select(static item => item.Spec.main_type.ToEnumString())));
        GetReward(OfflineReward.AdMult);
    }

    /// <summary>Below the popups, because the next one opens before the icons have arrived.</summary>
    static void Fly(int item, int icons, CellOfflineReward from, bool isBounce)
    {
        foreach (var icon in DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, item, icons, from.Object.WorldPosition, isBounce: isBounce))
            icon.RendererIcon.Layer = Rendering.ScreenLayer;
    }
}
