/*
 * Fills the static slots of PlatformServices with desktop objects, and with one shared
 * AbsentServices object where the desktop offers nothing.
 */
using Thornvale.Game.Ui.Platform;

namespace Thornvale.Game.App;

/// <summary>Installs the desktop form of every platform service that has not been set.</summary>
public static class DesktopPlatform
{
    /// <summary>
    /// A slot that is already filled keeps its object, so a replacement must be set before this
    /// runs.
    /// </summary>
    public static void Install()
    {
        // One object serves both slots below.
        var notifications = new DesktopNotifications();
        PlatformServices.Notifications ??= notifications;
        PlatformServices.Push ??= notifications;
        PlatformServices.SignIn ??= new DesktopSignIn();
        PlatformServices.Ads ??= new DesktopAds();
        PlatformServices.Support ??= new DesktopSupport();

        var absent = new AbsentServices();
        PlatformServices.CrashReports ??= absent;
        PlatformServices.Attribution ??= absent;
        PlatformServices.Social ??= absent;
        PlatformServices.CommunityBoard ??= absent;
        PlatformServices.TrackingConsent ??= absent;
    }
}
