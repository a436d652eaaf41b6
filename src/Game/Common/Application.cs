using System.Diagnostics;
using System.Reflection;

namespace Thornvale.Game.Common;

/// <summary>What the game knows of the machine that it runs on.</summary>
public static class Application
{
    const string DeviceIdKey = "DeviceId";

    static Application() => StaticState.ResetBy(Reset);

    /// <summary>Three numbers with dots between.</summary>
    public static string Version { get; set; } = OwnVersion;

    public static SystemLanguage SystemLanguage { get; set; } = SystemLanguages.Read();

    /// <summary>Tells this installation from others.</summary>
    public static string DeviceId
    {
        get
        {
            if (!Preferences.Has(DeviceIdKey)) Preferences.Set(DeviceIdKey, Utils.GenerateGUID());
            return Preferences.GetText(DeviceIdKey);
        }
    }

    /// <summary>From 0 to 1; below 0 on machines that don't tell.</summary>
    public static float BatteryLevel { get; set; } = -1;

    /// <summary>Opens addresses; set by tests.</summary>
    public static Action<Uri> Browser { get; set; } = OpenInBrowser;

    static string OwnVersion => typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>Opens pages of the web only: anything else could start a program.</summary>
    public static void OpenURL(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps)) Browser(uri);
        else Log.Warn($"'{address}' is not opened: it is no address of the web.");
    }

    static void OpenInBrowser(Uri address) =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();

    static void Reset()
    {
        Version = OwnVersion;
        SystemLanguage = SystemLanguage.English;
        Browser = OpenInBrowser;
        BatteryLevel = -1;
    }
}
