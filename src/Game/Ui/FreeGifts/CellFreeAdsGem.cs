using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;

namespace Thornvale.Game.Ui.FreeGifts;

/// <summary>The daily gems: free once, and once more after an advert.</summary>
public sealed class CellFreeAdsGem : Component
{
    /// <summary>The profile's counter is a state; any other value means that both claims are taken.</summary>
    const int FreeClaim = 2, AdvertClaim = 1;

    const int GiftGemFlag = 1, FlyingIcons = 5;

    Label txtRewardCount = null!;
    SceneObject goOnAd = null!, goOff = null!;

    static PlayerProfile Profile => PDManager.Data.Profile;
    static int Gems => SpecCall.Option(eOption.AD_REWARD_FREE_ADS_GEM);

    public void Init()
    {
        txtRewardCount.Text = $"{Gems}";
        goOnAd.SetActive(Profile.AdCountFreeAdsGem == AdvertClaim);
        goOff.SetActive(Profile.AdCountFreeAdsGem is not (FreeClaim or AdvertClaim));
    }

    public void OnClick()
    {
        if (Profile.AdCountFreeAdsGem == FreeClaim) _ = ClaimReward();
        else if (Profile.AdCountFreeAdsGem == AdvertClaim) AdNetworkManager.ShowRewardAVIAd(PopupFreeAds.Placement, OnAdvertClosed);
        else Refresh();
    }

    public async GameTask ClaimReward()
    {
        if (await NetworkManager.RequestFreeJewel(GiftGemFlag))
        {
            Profile.AdCountFreeAdsGem--;
            Utils.CreateDroppedItemForUI(SpecCall.GetItemById((int)eCurrencyType.GEM)!, Object.WorldPosition, FlyingIcons);
            _ = PDManager.SaveImmediately(eUserData.Profile);
            SoundManager.PlaySFX(SFX.sfx_reward);
            LogManager.HARD_CURRENCY_EARNED(eCurrencyType.GEM, Gems, "free_ad_gem", "free_ad_gem_free_ad");
        }
        Refresh();
    }

    void OnAdvertClosed(bool isWatched)
    {
        if (!isWatched) return;
        LogManager.AD_REWARD(PopupFreeAds.Placement, nameof(eCurrencyType.GEM));
        _ = ClaimReward();
    }

    void Refresh()
    {
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FREE_AD);
        Init();
    }
}
