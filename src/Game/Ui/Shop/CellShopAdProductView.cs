/*
 * Offers gems for watching a rewarded advert while the day's free gift has views left. A click
 * shows the advert, a completed view claims the gift, and the end of the claim redraws the cell,
 * calls OnReward and opens the reward popup if the gift was granted. The count and the lock are
 * both read from FreeGift.ShopGems, so the cell keeps no count of its own.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Gems for a rewarded advert, a few times a day.</summary>
public sealed class CellShopAdProductView : Component
{
    public enum ShopAdType { Jewel = 0 }

    Label txtAd = null!;
    SceneObject goLock = null!;

    public ShopAdType Type { get; set; }

    /// <summary>Called after a granted view.</summary>
    public Action? OnReward { get; set; }

    static FreeGift Gift => FreeGift.ShopGems;

    public bool GetAdAble() => Gift.Left > 0;

    protected override void Enabled() => Subscribe(LanguageManager.OnLanguageChanged, UpdateText);

    public void UpdateView()
    {
        UpdateText();
        goLock.SetActive(!GetAdAble());
    }

    public void UpdateText() => txtAd.Text = $"{"Shop_Product_Ad".Localize()} {Gift.Left}/{Gift.DailyCount}";

    public void OnAdClick()
    {
        if (!GetAdAble()) return;
        string placement = $"shop_ad_{Type}";
        AdNetworkManager.ShowRewardAVIAd(placement, isWatched =>
        {
            // An advert that was not watched to the end neither claims nor logs anything.
            if (!isWatched) return;
            _ = GetReward();
            LogManager.AD_REWARD(placement, placement);
        });
    }

    public async GameTask GetReward()
    {
        bool isGranted = await Gift.Claim();

        // Also after a refusal, which may have set the day's views to 0.
        UpdateView();
        OnReward?.Invoke();
        if (isGranted) PopupManager.Show<PopupReward>()?.SetNormalCellData([Gift.Reward]);
    }
}
