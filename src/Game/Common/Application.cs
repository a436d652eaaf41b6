using System.Diagnostics;
using System.Net.NetworkInformation;

namespace Thornvale.Game.Common;

public enum RuntimePlatform { Desktop, Android, IPhonePlayer }

/// <summary>Information about the machine and the running build.</summary>
public static class Application
{
    public const string Identifier = "com.quillfen.thornvalecrest";

    static readonly Setting<string> deviceId = new("DeviceId", "");

    static Application() => StaticState.ResetBy(Reset);

    /// <summary>In the form major.minor.patch.</summary>
    public static string Version { get; set; } = OwnVersion;

    public static SystemLanguage SystemLanguage { get; set; } = SystemLanguages.Read();

    /// <summary>Tests set it to run the paths of the phones.</summary>
    public static RuntimePlatform Platform { get; set; }

    public static bool IsMobilePlatform => Platform != RuntimePlatform.Desktop;

    public static string DeviceModel => "PC";

    /// <summary>The mobile country and network code; empty without a mobile connection.</summary>
    public static string NetworkOperator { get; set; } = "";

    /// <summary>True if any network interface is up; on a desktop that means Wi-Fi or cable.</summary>
    public static bool IsOnLocalNetwork => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>A random id, made once per installation. It says nothing about the hardware.</summary>
    public static string DeviceId
    {
        get
        {
            if (deviceId.Value.Length == 0) deviceId.Value = Utils.GenerateGUID();
            return deviceId.Value;
        }
    }

    /// <summary>From 0 to 1; negative if the machine does not report it.</summary>
    public static float BatteryLevel { get; set; } = -1;

    /// <summary>Opens addresses; set by tests.</summary>
    public static Action<Uri> Browser { get; set; } = OpenInBrowser;

    static string OwnVersion => typeof(Application).Assembly.GetName().Version!.ToString(3);

    public static bool CanReach(string url) => new Uri(url).IsLoopback || IsOnLocalNetwork;

    /// <summary>Opens only http and https addresses, because any other could start a program.</summary>
    public static void OpenURL(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps)) Browser(uri);
        else Log.Warn($"'{address}' was not opened because it is not a web address.");
    }

    static void OpenInBrowser(Uri address) =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();

    static void Reset()
    {
        Version = OwnVersion;
        SystemLanguage = SystemLanguage.English;
        Browser = OpenInBrowser;
        (BatteryLevel, Platform, NetworkOperator) = (-1, RuntimePlatform.Desktop, "");
    }
}
