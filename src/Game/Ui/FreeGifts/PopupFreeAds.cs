/*
 * Lists the gift cells and leads to the places where gifts are used. Show draws everything once,
 * then subscribes so that the countdown, the cells and the advert removal offer follow the clock,
 * the new day and purchases. Most shortcuts pass through LeaveFor, which closes this popup and the
 * lobby menu before the target opens.
 */
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Training;

namespace Thornvale.Game.Ui.FreeGifts;

/// <summary>The daily gifts for rewarded adverts, with shortcuts to where they are spent.</summary>
[Popup(ePopupType.FREE_ADS)]
public sealed class PopupFreeAds : PopupBase
{
    /// <summary>The advert placement of all its gifts.</summary>
    public const string Placement = "popup_free_ad";

    List<CellFreeAds> listCell = null!;
    CellFreeAdsGem cellGem = null!;
    Label txtTimer = null!;
    SceneObject goAdRemove = null!;

    public override void Show()
    {
        base.Show();
        InitCells();
        OnCheckTimer();
        UpdateAdRemove();
        Subscribe(TimeManager.OnQuarterTick, OnCheckTimer);
        // Views are counted by the day, so a popup left open past the change of day has to redraw
        // its cells.
        Subscribe(TimeManager.OnNextDay, InitCells);
        Subscribe(PDManager.Data.Purchase.OnUpdatePurchase, UpdateAdRemove);
    }

    public void InitCells()
    {
        foreach (var cell in listCell) cell.Init();
        cellGem.Init();
    }

    /// <summary>
    /// The hh part holds hours within a day: 1 hour, 5 minutes and 9 seconds read 01:05:09, and a
    /// full 24 hours would read 00:00:00.
    /// </summary>
    public void OnCheckTimer() => txtTimer.Text = $"{TimeManager.Tomorrow - TimeManager.Now:hh\\:mm\\:ss}";

    public void OnClickGoToCostume()
    {
        OnClickClose();
        PopupManager.Show(ePopupType.COSTUME_INVENTORY);
    }

    public void OnClickGoToMeditationMiniGame()
    {
        if (LeaveFor(eContentUnlockKey.MEDITATION_MINIGAME)) PopupManager.Show(ePopupType.MEDITATION_MINIGAME);
    }

    public void OnClickGoToFoxOrb()
    {
        if (LeaveFor(eContentUnlockKey.FOX_ORB)) OpenPage<TabContentGrowth>(eTabMenuType.GROWTH)?.SelectTab((int)eGrowthViewType.FOX_ORB);
    }

    public void OnClickGoToShop()
    {
        if (LeaveFor(eContentUnlockKey.TAB_SHOP)) OpenPage<TabContentShop>(eTabMenuType.SHOP)?.SelectTab((int)TabContentShop.eShopViewType.PACKAGE);
    }

    public void OnClickAdRemove()
    {
        if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.TAB_SHOP))
            ProductInfoProposalSystem.Instance?.AddProductId(eProductID.qvex_pack_ad_free, force: true);
    }

    void UpdateAdRemove() => goAdRemove.SetActive(!PDManager.Data.Purchase.HasRecord(eProductID.qvex_pack_ad_free));

    /// <summary>
    /// Checks the unlock before closing anything, so a shortcut to locked content leaves this popup
    /// open. Callers navigate only on true.
    /// </summary>
    bool LeaveFor(eContentUnlockKey content)
    {
        if (!ContentUnlockSystem.CheckUnlocked(content)) return false;
        OnClickClose();
        LobbyUI.CloseMenu();
        return true;
    }

    static T? OpenPage<T>(eTabMenuType tab) where T : TabContentBase
    {
        LobbyUI.OpenPage(tab);
        // Gives null when there is no bottom tab, and the callers then skip choosing a sub-tab.
        return LobbyUI.BottomTab?.GetTab<T>();
    }
}
