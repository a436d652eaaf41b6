using System.Diagnostics;
using System.Reflection;

namespace Thornvale.Game.App;

/// <summary>The program around the game: what it knows of the machine, and what passes between it and its window.</summary>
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

    /// <summary>Frames a second that the window shows; fewer while it saves power.</summary>
    public static int TargetFrameRate { get; set; } = Loop.FramesPerSecond;

    /// <summary>True when the game goes to the background, which a closing window does too, and false when it comes back.</summary>
    public static Callbacks<bool> Paused { get; set; } = new();

    /// <summary>The game asks the program to end. The window saves first.</summary>
    public static bool WantsToQuit { get; private set; }

    /// <summary>Opens addresses; set by tests.</summary>
    public static Action<Uri> Browser { get; set; } = OpenInBrowser;

    static string OwnVersion => typeof(Application).Assembly.GetName().Version!.ToString(3);

    public static void Quit() => WantsToQuit = true;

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
        TargetFrameRate = Loop.FramesPerSecond;
        WantsToQuit = false;
        Paused.Clear();
    }
}
