/*
 * Shows one product of the league shop and lets the player buy it. InitData binds the product and
 * subscribes to the coin amount, so the price and buttons follow each change without redrawing the
 * item. OnClickPurchase sorts out what cannot be bought, and TryPurchase buys through CoinShop,
 * shows the rewards and redraws the slot.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <summary>A product of the league shop, which can be bought once until it is drawn again.</summary>
public sealed class SlotMartialArtsProduct : Component
{
    const int Coin = (int)eCurrencyType.MARTIALARTS_COIN;

    CellItemView cell = null!;
    SceneObject goPurchaseBtnOn = null!, goPurchaseBtnOff = null!, goSoldOut = null!;
    Label txtPriceOn = null!, txtPriceOff = null!, txtItemName = null!;

    /// <summary>
    /// Set by the first InitData that gets a valid product; the other instance methods must not run
    /// before that.
    /// </summary>
    LeagueShopData _bindData = null!;

    /// <summary>
    /// Not null once bound, because InitData returns before binding a product without reward data.
    /// </summary>
    RewardData Reward => _bindData.RewardData!;
    bool IsAffordable => ItemSystem.GetAmount(Coin) >= _bindData.Cost;
    bool IsLockedPet => Reward.Spec.main_type == eItemMainType.PET && !ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.PET);

    /// <param name="data">Null, or a product that is no longer in the game data, hides the slot.</param>
    public void InitData(LeagueShopData? data)
    {
        // The shop calls InitData again on each redraw. Without this, old subscriptions would pile
        // up, and a hidden slot would keep reacting to coin changes.
        UnsubscribeAll();
        Object.SetActive(data?.RewardData is not null);
        if (data?.RewardData is null) return;

        _bindData = data;
        Subscribe(ItemSystem.ChangesOf(Coin), UpdatePriceInfo);
        UpdateView();
    }

    public void UpdateView()
    {
        cell.InitCell(eItemCellViewType.REWARD, Reward);
        txtItemName.TextLocalize(Reward.Spec.name_key);
        UpdatePriceInfo();
    }

    public void UpdatePriceInfo()
    {
        // Exactly one of the three objects below is shown. A sold product shows only goSoldOut; an
        // unsold one at 100 coins shows the off button to a player with 80, and so does a locked
        // pet at any balance.
        bool isSold = _bindData.Purchase, canBuy = !isSold && IsAffordable && !IsLockedPet;
        txtPriceOn.Text = txtPriceOff.Text = Utils.GetThousandCommaText(_bindData.Cost);
        goPurchaseBtnOn.SetActive(canBuy);
        goPurchaseBtnOff.SetActive(!canBuy && !isSold);
        goSoldOut.SetActive(isSold);
    }

    public void OnClickPurchase()
    {
        // Tested first, so a locked pet gives its own reason even when the coins are also short.
        if (IsLockedPet) PopupManager.ShowToast("PopupMartialArtsShop_PurchaseFail_Pet".Localize());
        else if (IsAffordable && !_bindData.Purchase) _ = TryPurchase();
        else ShowLackToast();
    }

    public async GameTask TryPurchase()
    {
        // Checked here as well, since this public method can be called without going through the
        // click.
        if (!IsAffordable)
        {
            ShowLackToast();
            return;
        }

        // Null means that the purchase failed; the slot then stays as it was.
        if (await CoinShop.Buy(_bindData) is not { } rewards)
        {
            PopupManager.ShowToast("PopupMartialArtsShop_PurchaseFail".Localize());
            return;
        }
        // If the popup cannot be shown, the call on it is skipped and the slot is still redrawn.
        PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards, eCurrencyType.MARTIALARTS_COIN);
        UpdateView();
    }

    static void ShowLackToast() => PopupManager.ShowToast("Currency_Lack_MARTIALARTS_COIN".Localize());
}
