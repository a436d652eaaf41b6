/*
 * Stands in for a phone's advert, notification, crash, attribution and community services, so that
 * tests can compare what the game asked of them. Creating one installs it in PlatformServices and
 * makes the platform Android; after that the game's calls end up as text in Calls or CrashLog.
 */
namespace Thornvale.Game.Tests.Services;

/// <summary>A phone's services, which record their calls as lines of text.</summary>
public sealed class PhoneServices : AbsentServices, IAdService, INotificationService
{
    /// <summary>
    /// Sets shared static state, so a test that needs another platform must choose it after
    /// creating this object.
    /// </summary>
    public PhoneServices()
    {
        Application.Platform = RuntimePlatform.Android;
        (PlatformServices.CrashReports, PlatformServices.Attribution, PlatformServices.CommunityBoard) = (this, this, this);
        (PlatformServices.Ads, PlatformServices.Notifications) = (this, this);
    }

    public List<string> Calls { get; } = [];
    public List<string> CrashLog { get; } = [];
    public Callbacks Initialized { get; } = new();
    public Callbacks<RewardedAdEvent> RewardedAdChanged { get; } = new();
    public bool IsCreativeDebuggerEnabled { get; set; }
    public override string CountryCode => "KR";

    /// <summary>Returns the calls since the last time.</summary>
    public string[] Take()
    {
        // Copied first, because clearing would empty the list that the caller receives.
        string[] calls = [.. Calls];
        Calls.Clear();
        return calls;
    }

    /// <summary>
    /// Gives the name followed by its parameters, such as "login id=1 way=2".
    /// </summary>
    public override void LogEvent(string name, IReadOnlyList<(string Name, string Value)> parameters) =>
        Calls.Add(string.Join(' ', parameters.Select(static entry => $"{entry.Name}={entry.Value}").Prepend(name)));

    /// <summary>
    /// Kept apart from Calls so that log lines do not disturb comparisons of the calls.
    /// </summary>
    public override void Log(string line) => CrashLog.Add(line);
    public override void TrackEvent(string token) => Calls.Add($"track {token}");
    public override void Initialize(string boardId, string clientId, string clientSecret) => Calls.Add($"board {boardId}");
    public override void Terminate() => Calls.Add("board closed");

    /// <summary>
    /// Raised within the call, so tests need not wait for the adverts to start.
    /// </summary>
    public void Initialize(string sdkKey) => Initialized.Raise();
    public void LoadRewardedAd(string adUnitId) => Calls.Add("load");
    public void LoadInterstitial(string adUnitId) => Calls.Add("load interstitial");
    /// <summary>
    /// With no advert ever ready, the game has to load one instead of showing it.
    /// </summary>
    public bool IsRewardedAdReady(string adUnitId) => false;
    public void ShowRewardedAd(string adUnitId) => Calls.Add("show");

    public bool Initialize() => true;
    public void RegisterChannel(NotificationChannel channel) { }
    public void CancelAll() => Calls.Add("cancel");

    /// <summary>
    /// Writes the time left, rounded to whole seconds: a notice due in 90.2 seconds ends in 90.
    /// </summary>
    public void Send(LocalNotification notification, string channelId) =>
        Calls.Add($"{channelId} {notification.Text} {(notification.FireTime - Clock.Now).TotalSeconds:0}");
}
