using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Gems for a rewarded advert, a few times a day.</summary>
public sealed class CellShopAdProductView : Component
{
    public enum ShopAdType { Jewel = 0 }

    const int ShopGemFlag = 2;

    Label txtAd = null!;
    SceneObject goLock = null!;

    public ShopAdType Type { get; set; }

    /// <summary>Called after a granted view.</summary>
    public Action? OnReward { get; set; }

    static PlayerProfile Profile => PDManager.Data.Profile;

    public bool GetAdAble() => Profile.AdCountAdShopFreeGem > 0;

    protected override void Enabled() => Subscribe(LanguageManager.OnLanguageChanged, UpdateText);

    public void UpdateView()
    {
        UpdateText();
        goLock.SetActive(!GetAdAble());
    }

    public void UpdateText() => txtAd.Text = $"{"Shop_Product_Ad".Localize()} {Profile.AdCountAdShopFreeGem}/{SpecCall.Option(eOption.AD_COUNT_AD_SHOP_FREE_GEM)}";

    public void OnAdClick()
    {
        if (!GetAdAble()) return;
        string placement = $"shop_ad_{Type}";
        AdNetworkManager.ShowRewardAVIAd(placement, isWatched =>
        {
            if (!isWatched) return;
            _ = GetReward();
            LogManager.AD_REWARD(placement, placement);
        });
    }

    public async GameTask GetReward()
    {
        var reward = new RewardData((int)eCurrencyType.GEM, SpecCall.Option(eOption.AD_REWARD_AD_SHOP_FREE_GEM));
        bool isGranted = await NetworkManager.RequestFreeJewel(ShopGemFlag);
        if (isGranted) Profile.AdCountAdShopFreeGem--;

        // Also after a refusal, which may have set the day's views to 0.
        UpdateView();
        OnReward?.Invoke();
        if (isGranted)
        {
            LogManager.HARD_CURRENCY_EARNED(eCurrencyType.GEM, reward.Amount, "free_ad_gem", "free_ad_gem_shop");
            PopupManager.Show<PopupReward>()?.SetNormalCellData([reward]);
        }
        _ = PDManager.SaveImmediately(eUserData.Profile);
    }
}
