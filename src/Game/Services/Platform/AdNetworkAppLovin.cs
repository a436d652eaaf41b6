/*
 * Takes a rewarded advert from loading to payout. Init leads to OnSdkInitialized, which subscribes
 * to the advert events and requests the first advert. From then on OnRewardedAdEvent collects
 * flags, and the owner polls UpdateCheckState to turn them into one state per closed advert.
 * Failures and closings also start a delayed request on the host.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Services;

public enum AdNetworkState { None = 0, Closed = 1, Failed = 2, Rewarded = 3 }

/// <summary>
/// Keeps one rewarded advert loaded, retrying with a growing delay. The service's events only set flags, which
/// <see cref="UpdateCheckState"/> reads on the main loop.
/// </summary>
/// <param name="host">Runs the retry timers.</param>
public sealed class AdNetworkAppLovin(IAdService service, Component host)
{
    public const string InterstitialAdUnitId = "";

    const int MaxRetryAttempt = 7;

    bool readyRewardedVideoClosed, readyRewardedVideoReward;

    public static string RewardedAdUnitId => PlatformSettings.Current.RewardedAdUnitId;

    public bool IsSdkInitialized { get; private set; }

    /// <summary>Starts again at 1 after the longest delay.</summary>
    public int RewardedRetryAttempt { get; set => field = WrapAttempt(value); }

    /// <inheritdoc cref="RewardedRetryAttempt"/>
    [PublicAPI]
    public int InterstitialRetryAttempt { get; set => field = WrapAttempt(value); }

    public void Init()
    {
        // Subscribed before the service starts, so that an answer given during Initialize is not
        // missed.
        service.Initialized.Add(OnSdkInitialized);
        service.Initialize(PlatformSettings.Current.AdSdkKey);
    }

    public void OnSdkInitialized()
    {
        IsSdkInitialized = true;
        InitializeRewardedAds();
        service.IsCreativeDebuggerEnabled = false;
    }

    public void InitializeRewardedAds()
    {
        service.RewardedAdChanged.Add(OnRewardedAdEvent);
        RequestRewardedVideo();
    }

    public void RequestRewardedVideo() => service.LoadRewardedAd(RewardedAdUnitId);

    [PublicAPI]
    public void RequestInterstitial() => service.LoadInterstitial(InterstitialAdUnitId);

    public bool IsRewardedVideoReady() => service.IsRewardedAdReady(RewardedAdUnitId);

    public void ShowRewardedVideo()
    {
        // Does nothing while no advert is ready; AdNetworkManager checks first and requests one
        // instead.
        if (IsRewardedVideoReady()) service.ShowRewardedAd(RewardedAdUnitId);
    }

    /// <summary>Reports each closed advert once, and requests the next.</summary>
    public AdNetworkState UpdateCheckState()
    {
        if (!readyRewardedVideoClosed) return AdNetworkState.None;
        // The closing decides when to report and the reward flag decides what, so a reward
        // received while the advert is still open waits here until it is hidden.
        var state = readyRewardedVideoReward ? AdNetworkState.Rewarded : AdNetworkState.Closed;
        // Both flags are cleared together, or this reward would be paid again with the next
        // closing.
        readyRewardedVideoClosed = readyRewardedVideoReward = false;
        RequestRewardedVideo();
        return state;
    }

    public static IEnumerator<Pause> WaitForRequest(float delay, Action action)
    {
        yield return Pause.Seconds(delay);
        action();
    }

    static int WrapAttempt(int attempt) => attempt <= MaxRetryAttempt ? attempt : 1;

    void OnRewardedAdEvent(RewardedAdEvent change)
    {
        // A successful load resets the count, so the next failure starts again from the shortest
        // delay.
        if (change == RewardedAdEvent.Loaded) RewardedRetryAttempt = 0;
        readyRewardedVideoReward |= change == RewardedAdEvent.RewardReceived;
        readyRewardedVideoClosed |= change == RewardedAdEvent.Hidden;
        if (change is not (RewardedAdEvent.LoadFailed or RewardedAdEvent.DisplayFailed or RewardedAdEvent.Hidden)) return;

        RewardedRetryAttempt++;
        // The delay doubles with each attempt: attempt 1 waits 2 seconds, attempt 2 waits 4 and
        // attempt 7 waits 128. An eighth wraps to 1 in the setter, giving 2 seconds again.
        host.StartRoutine(WaitForRequest(1 << RewardedRetryAttempt, RequestRewardedVideo));
    }
}
