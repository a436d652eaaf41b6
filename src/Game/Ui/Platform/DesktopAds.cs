/*
 * Plays the part of an advert service by turning calls into the events its listeners wait for.
 * Loading marks an advert as ready, showing uses it up and opens the panel, and closing raises the
 * final events. Another advert needs another load.
 */
namespace Thornvale.Game.Ui.Platform;

/// <summary>Serves <see cref="AdPanel"/> as its only advert, which loads at once.</summary>
public sealed class DesktopAds : IAdService
{
    bool isLoaded, isShowing;

    public Callbacks Initialized { get; } = new();
    public Callbacks<RewardedAdEvent> RewardedAdChanged { get; } = new();
    public bool IsCreativeDebuggerEnabled { get; set; }

    public void Initialize(string sdkKey) => Initialized.Raise();

    public void LoadRewardedAd(string adUnitId)
    {
        isLoaded = true;
        RewardedAdChanged.Raise(RewardedAdEvent.Loaded);
    }

    /// <summary>The desktop has no interstitial adverts.</summary>
    public void LoadInterstitial(string adUnitId) { }

    public bool IsRewardedAdReady(string adUnitId) => isLoaded && !isShowing;

    public void ShowRewardedAd(string adUnitId)
    {
        (isLoaded, isShowing) = (false, true);
        AdPanel.Open(OnClosed);
        RewardedAdChanged.Raise(RewardedAdEvent.Displayed);
    }

    void OnClosed(bool isWatched)
    {
        // Cleared before the events, so a listener that loads the next advert from within them
        // finds it ready.
        isShowing = false;
        // The reward comes before Hidden, so it is already known when the advert is reported gone.
        if (isWatched) RewardedAdChanged.Raise(RewardedAdEvent.RewardReceived);
        RewardedAdChanged.Raise(RewardedAdEvent.Hidden);
    }
}
