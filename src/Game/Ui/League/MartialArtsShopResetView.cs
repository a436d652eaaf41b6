using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <summary>Asks before gems are spent on new products of the day.</summary>
public sealed class MartialArtsShopResetView : SubPanel
{
    Label txtCost = null!;
    SceneObject goButtonOn = null!, goButtonOff = null!;

    int _cost;

    static PlayerLeagueShop Shop => PDManager.Data.LeagueShop;

    public void Show()
    {
        Open();
        InitCost();
        UpdateView();
    }

    public void InitCost() => _cost = Shop.ResetCost;

    public void UpdateView()
    {
        bool isAffordable = ItemSystem.GetAmount((int)eCurrencyType.GEM) >= _cost;
        txtCost.Write(_cost);
        goButtonOn.SetActive(isAffordable);
        goButtonOff.SetActive(!isAffordable);
    }

    public void OnClckReset() => _ = TryReset();

    public void OnClickUnaffordable() => PopupManager.ShowToast("Currency_Lack_GEM".Localize());

    public async GameTask TryReset()
    {
        if (!await CoinShop.ResetLeague()) PopupManager.ShowToast("PopupMartialArtsShop_Reset_Fail".Localize());
    }

    // Also when a new day draws them, since the price shown is then out of date.
    protected override void Enabled() => Subscribe(Shop.OnProductReset, OnClickClose);
}
