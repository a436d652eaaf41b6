using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Services;

/// <summary>Shows rewarded adverts. Owners of the ad-free pack get the reward at once.</summary>
public sealed class AdNetworkManager : GameObjectSingleton<AdNetworkManager>
{
    Action<bool>? eventAdClose;
    bool isInitialized;
    AdNetworkAppLovin? adNetwork;

    /// <summary>The player owns the pack that replaces every advert by its reward.</summary>
    public static bool IsAdFree => PDManager.NormalThemeData.Purchase.HasValidRecord(eProductID.qvex_pack_ad_free);

    /// <param name="isJoinUser">A new player, whose purchases need not be checked.</param>
    public static void AdNetworkInit(bool isJoinUser = false)
    {
        if (Instance is not { isInitialized: false } manager) return;
        if (isJoinUser || !IsAdFree) manager.CreateAdapter();
        manager.isInitialized = true;
    }

    /// <param name="at">The place of the advert, for analytics.</param>
    /// <param name="closeHandler">Called with true when the reward is earned, otherwise never. It replaces that of any earlier request.</param>
    public static void ShowRewardAVIAd(string at, Action<bool>? closeHandler = null)
    {
        if (IsAdFree)
        {
            PopupManager.ShowToast("AD_Toast_Skip_Ad".Localize());
            closeHandler?.Invoke(true);
            return;
        }

        var manager = Instance!;
        // There is no adapter yet if the ad-free pack was still valid at start-up.
        var adapter = manager.adNetwork ?? manager.CreateAdapter();
        manager.eventAdClose = closeHandler;
        if (adapter.IsRewardedVideoReady())
        {
            LogManager.AD_START(at);
            AdjustManager.AdjustEvent("ads_watching_started");
            adapter.ShowRewardedVideo();
        }
        else
        {
            PopupManager.ShowToast("AD_Toast_Wait_And_Do_After".Localize());
            adapter.RequestRewardedVideo();
        }
    }

    protected override void Update()
    {
        if (adNetwork is not null) HandleShowResult(adNetwork.UpdateCheckState());
    }

    AdNetworkAppLovin CreateAdapter()
    {
        isInitialized = true;
        adNetwork = new AdNetworkAppLovin(PlatformServices.Ads, this);
        adNetwork.Init();
        return adNetwork;
    }

    void HandleShowResult(AdNetworkState state)
    {
        if (state != AdNetworkState.Rewarded) return;
        var profile = PDManager.NormalThemeData.Profile;
        profile.TotalAdWatchCount++;
        if (profile.TotalAdWatchCount is 1 or 5) AdjustManager.AdjustEvent($"ads_watch_{profile.TotalAdWatchCount}");
        AdjustManager.AdjustEvent("ads_reward");
        eventAdClose?.Invoke(true);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.AD_REMOVE, force: false);
    }
}
