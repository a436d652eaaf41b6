/*
 * Draws the daily gem gift and claims it, with Gift.Left as the only state. A tap claims at once
 * at 2, claims after a watched advert at 1 and otherwise just refreshes. Both claims end in
 * ClaimReward, whose Refresh requests a red dot update and redraws through Init.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.FreeGifts;

/// <summary>The daily gems: free once, and once more after an advert.</summary>
public sealed class CellFreeAdsGem : Component
{
    /// <summary>The number of claims left is a state; any other value means that both are taken.</summary>
    const int FreeClaim = 2, AdvertClaim = 1;

    const int FlyingIcons = 5;

    Label txtRewardCount = null!;
    SceneObject goOnAd = null!, goOff = null!;

    static FreeGift Gift => FreeGift.Gems;

    public void Init()
    {
        txtRewardCount.Text = $"{Gift.Amount}";
        // At 2 both objects are hidden, at 1 only goOnAd shows, and at 0 only goOff.
        goOnAd.SetActive(Gift.Left == AdvertClaim);
        goOff.SetActive(Gift.Left is not (FreeClaim or AdvertClaim));
    }

    public void OnClick()
    {
        if (Gift.Left == FreeClaim) _ = ClaimReward();
        else if (Gift.Left == AdvertClaim) AdNetworkManager.ShowRewardAVIAd(PopupFreeAds.Placement, OnAdvertClosed);
        else Refresh();
    }

    public async GameTask ClaimReward()
    {
        // Effects need a successful claim, but the refresh below follows either result.
        if (await Gift.Claim())
        {
            Utils.CreateDroppedItemForUI(Gift.Reward.Spec, Object.WorldPosition, FlyingIcons);
            SoundManager.PlaySFX(SFX.sfx_reward);
        }
        Refresh();
    }

    void OnAdvertClosed(bool isWatched)
    {
        if (!isWatched)
        {
            Refresh();
            return;
        }
        LogManager.AD_REWARD(PopupFreeAds.Placement, nameof(eCurrencyType.GEM));
        _ = ClaimReward();
    }

    void Refresh()
    {
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.FREE_AD);
        Init();
    }
}
