/*
 * Implements five service interfaces in one object, so that callers need no platform check of
 * their own. Calls that merely send something are empty, while those with a caller waiting answer
 * before they return: CheckDependencies with false, Initialize by running its callback, and
 * Request by raising Answered. Most members are virtual, so a derived class can replace single
 * services and inherit the rest.
 */
namespace Thornvale.Game.Services;

/// <summary>The services that a desktop does not have. Each reports itself as unavailable, and nothing leaves the machine.</summary>
public class AbsentServices : ICrashService, IAttributionService, ISocialService, ICommunityBoard, ITrackingConsent
{
    public Callbacks<TrackingAuthorization> Answered { get; } = new();
    public Callbacks<string> InGameMenuCodeReceived { get; } = new();
    public bool IsInitialized { get; private set; }
    public virtual string CountryCode => "";
    public bool CanPostScreenshots { get; set; }
    public string GameUserId { get; set; } = "";

    /// <summary>
    /// The callback runs inside this call, so whatever it uses must be set up beforehand.
    /// </summary>
    public virtual void CheckDependencies(Action<bool> done) => done(false);
    public virtual void EnableCollection() { }
    public virtual void SetCustomKey(string name, string value) { }
    public virtual void SetUserId(string userId) { }
    public virtual void Log(string line) { }
    public virtual void LogException(Exception error) { }
    public virtual void LogEvent(string name, IReadOnlyList<(string Name, string Value)> parameters) { }

    public virtual void AddSessionParameter(string name, string value) { }
    public virtual void Start(AttributionSetting setting) { }
    public virtual void TrackEvent(string token) { }
    public virtual void TrackRevenue(string token, double amount, string currencyCode, string transactionId) { }

    public virtual void ActivateApp() { }

    public void Initialize(Action done)
    {
        // Set before the callback, which may already read it.
        IsInitialized = true;
        done();
    }

    public virtual void Initialize(string boardId, string clientId, string clientSecret) { }
    public virtual void OpenHomeBanner() { }
    public virtual void OpenSorryBanner() { }
    public virtual void Terminate() { }

    /// <summary>
    /// Gives a definite refusal instead of NOT_DETERMINED, so that the question counts as settled.
    /// </summary>
    public virtual void Request() => Answered.Raise(TrackingAuthorization.RESTRICTED);
}
