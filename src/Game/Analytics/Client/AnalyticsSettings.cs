using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Game.Analytics;

/// <summary>The address of the analytics endpoint. The app token is that of <see cref="MerrowAuth"/>.</summary>
public sealed class AnalyticsSettings
{
    static AnalyticsSettings() => StaticState.ResetBy(static () => Current = null);

    [AllowNull]
    public static AnalyticsSettings Current
    {
        get => field ??= Settings.Load<AnalyticsSettings>("Analytics") ?? new AnalyticsSettings();
        set;
    }

    /// <summary>HTTPS, or HTTP on loopback. While it is empty the client does not start.</summary>
    public string BaseUrl { get; init; } = "";

    public string EventsUrl => AuthConvert.CombineUri(BaseUrl, "index.php");
    public string SpecUrl => AuthConvert.CombineUri(BaseUrl, "spec.php");
}
