/*
 * Shows one of four shop pages at a time and reports each visit. Open clears the purchase counters
 * and registers the tab handler the first time; a tab selection then runs through OnTabSelectEvent
 * to _viewType and UpdateView. Close sends the counters and the time since Enabled last ran.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Shop;

/// <summary>The shop: four pages under one row of tabs. Each visit is reported when it ends.</summary>
[TabContent(eTabMenuType.SHOP)]
public sealed class TabContentShop : TabContentMuffling
{
    /// <summary>
    /// The values serve both as tab indexes and as positions in the list that UpdateView builds, so
    /// all three orders must agree.
    /// </summary>
    public enum eShopViewType
    {
        RECOMMEND = 0,
        PACKAGE = 1,
        DAILY = 2,
        CURRENCY = 3,
    }

    UCTabGroup tabGroup = null!;
    SceneObject goRecommendView = null!, goPackageView = null!, goDailyView = null!, goCurrencyView = null!;
    eShopViewType _viewType;
    bool _initialized;
    double openedAt;

    int _openedSec => (int)(Time.RealTotal - openedAt);

    public override void Open()
    {
        base.Open();
        (IAPManager.PurchasingCountWhileOpening, IAPManager.PurchasingPriceWhileOpening) = (0, 0);
        if (++PDManager.Data.Profile.TotalShopOpenCount == 1) AdjustManager.AdjustEvent("first_shop_open");
        AdjustManager.AdjustEvent("shop_visit");
        // Done once, because a second InitTab would register the handler again.
        if (!_initialized) InitTab();
        _initialized = true;
        UpdateView();
        SoundManager.PlaySFX(SFX.sfx_shop_bell);
    }

    public override void Close()
    {
        // Checked before the base class closes the tab; closing an inactive shop reports nothing.
        if (Object.IsActive)
            LogManager.SHOP_OPEN("main", "shop_move_pop", _openedSec, IAPManager.PurchasingCountWhileOpening, IAPManager.PurchasingPriceWhileOpening);
        base.Close();
    }

    /// <summary>Always selects the package page, whatever the index.</summary>
    public void SelectTab(int index) => tabGroup.Select((int)eShopViewType.PACKAGE);

    public void InitTab()
    {
        tabGroup.OnTabSelectEvent.Add(OnTabSelectEvent);
        tabGroup.Select((int)eShopViewType.RECOMMEND);
    }

    public void OnTabSelectEvent(int index)
    {
        // The first selection, RECOMMEND, stops here because _viewType starts at 0; Open draws
        // that page itself.
        if (index == (int)_viewType) return;
        _viewType = (eShopViewType)index;
        UpdateView();
    }

    public void UpdateView() => new List<SceneObject> { goRecommendView, goPackageView, goDailyView, goCurrencyView }.ShowOnly((int)_viewType);

    protected override void Enabled() => openedAt = Time.RealTotal;
}
