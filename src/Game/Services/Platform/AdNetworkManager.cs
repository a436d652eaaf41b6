using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Services;

/// <summary>
/// Small gifts for a little patience: where phones show an advertisement, this machine shows the player a short pause. Who leaves
/// it early gets nothing, and who bought the game free of advertisements gets the gift at once.
/// </summary>
public sealed class AdNetworkManager : GameObjectSingleton<AdNetworkManager>
{
    AdPanel? panel;

    /// <param name="at">The place for which it is shown, for the event log.</param>
    /// <param name="closeHandler">Called with true when the gift is earned, else never.</param>
    public static void ShowRewardAVIAd(string at, Action<bool>? closeHandler = null)
    {
        if (PDManager.NormalThemeData.Purchase.HasValidRecord(eProductID.qvex_pack_ad_free))
        {
            PopupManager.ShowToast("AD_Toast_Skip_Ad".Localize());
            closeHandler?.Invoke(true);
            return;
        }
        if (Instance is not { } manager || manager.panel != null) return;

        LogManager.AD_START(at);
        AttributionManager.TrackEvent("ads_watching_started");
        manager.panel = AdPanel.Open(isWatched =>
        {
            manager.panel = null;
            if (isWatched) Reward(closeHandler);
        });
    }

    static void Reward(Action<bool>? closeHandler)
    {
        var profile = PDManager.NormalThemeData.Profile;
        profile.TotalAdWatchCount++;
        if (profile.TotalAdWatchCount is 1 or 5) AttributionManager.TrackEvent($"ads_watch_{profile.TotalAdWatchCount}");
        AttributionManager.TrackEvent("ads_reward");
        closeHandler?.Invoke(true);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.AD_REMOVE, force: false);
    }
}
