/*
 * Defines the contracts for adverts and for the tracking question. Requests return nothing and
 * their outcomes arrive through callbacks, so callers subscribe first and ask afterwards, as
 * AdNetworkAppLovin and AppleIDFAManager do.
 */
namespace Thornvale.Game.Services;

public enum RewardedAdEvent { Loaded, LoadFailed, DisplayFailed, Displayed, Clicked, RewardReceived, Hidden }

public interface IAdService
{
    Callbacks Initialized { get; }
    Callbacks<RewardedAdEvent> RewardedAdChanged { get; }
    bool IsCreativeDebuggerEnabled { get; set; }

    void Initialize(string sdkKey);
    void LoadRewardedAd(string adUnitId);
    void LoadInterstitial(string adUnitId);
    bool IsRewardedAdReady(string adUnitId);
    void ShowRewardedAd(string adUnitId);
}

public enum TrackingAuthorization { NOT_DETERMINED, RESTRICTED, DENIED, AUTHORIZED }

/// <summary>The system's question whether adverts may track the player.</summary>
public interface ITrackingConsent
{
    Callbacks<TrackingAuthorization> Answered { get; }

    void Request();
}
