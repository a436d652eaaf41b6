using JetBrains.Annotations;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Shop;

/// <summary>A product of a shop that takes a coin of its own and sells some products only a few times a week.</summary>
public abstract class CoinShopCell : Component
{
    CellItemView cellItem = null!;
    PayButton btnBuy = null!;
    Label txtName = null!, txtLeftCount = null!;
    SceneObject goSoldOut = null!, goWeeklyTag = null!;

    [PublicAPI] public bool IsWeeklyProduct => Offer.IsWeekly;
    public bool IsWeeklySoldOut => Offer.IsSoldOut;
    public bool CanBuy => Offer.CanBuy;

    protected abstract CoinOffer Offer { get; }

    public void UpdateView()
    {
        var offer = Offer;
        cellItem.InitCell(eItemCellViewType.REWARD, offer.Reward);
        txtName.TextLocalize(offer.Reward.Spec.name_key);
        goWeeklyTag.SetActive(offer.IsWeekly);
        txtLeftCount.Text = $"{offer.Left}/{offer.WeeklyCount}";
        goSoldOut.SetActive(offer.IsSoldOut);
        UpdatePrice();
    }

    /// <summary>The button follows the balance by itself.</summary>
    public void UpdatePrice()
    {
        btnBuy.SetPrice(Offer.Coin, Offer.Price);
        btnBuy.IsBlocked = IsWeeklySoldOut;
    }

    public void OnClickBuy()
    {
        if (CanBuy) _ = TryPurchase();
        else PopupManager.ShowToast((IsWeeklySoldOut ? "PopupGuildShop_Toast_Weekly_Reset" : "PopupGuildShop_Toast_Lack_Currency").Localize());
    }

    public async GameTask TryPurchase()
    {
        if (await Buy() is not { } rewards) return;
        PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards, (eCurrencyType)Offer.Coin);
        UpdateView();
    }

    /// <returns>The rewards to show, or null if the server refused.</returns>
    protected abstract GameTask<List<RewardData>?> Buy();
}
