namespace Thornvale.Game.Services;

/// <summary>
/// The services that a phone's system and SDKs provide. At start-up each one that has not been set gets its desktop form; tests set fakes.
/// </summary>
public static class PlatformServices
{
    static PlatformServices() => StaticState.ResetBy(static () =>
    {
        (SignIn, Ads, Support, Notifications, Push) = (null!, null!, null!, null!, null!);
        (CrashReports, Attribution, Social, CommunityBoard, TrackingConsent) = (null!, null!, null!, null!, null!);
    });

    public static ISignInService SignIn { get; set; } = null!;
    public static IAdService Ads { get; set; } = null!;
    public static ISupportService Support { get; set; } = null!;
    public static INotificationService Notifications { get; set; } = null!;
    public static IPushService Push { get; set; } = null!;
    public static ICrashService CrashReports { get; set; } = null!;
    public static IAttributionService Attribution { get; set; } = null!;
    public static ISocialService Social { get; set; } = null!;
    public static ICommunityBoard CommunityBoard { get; set; } = null!;
    public static ITrackingConsent TrackingConsent { get; set; } = null!;
}
