namespace Thornvale.Game.Analytics;

/// <summary>
/// Where the game reports what players do: one method for each event, called like it. Nobody listens yet.
/// </summary>
public sealed partial class LogManager : GameObjectSingleton<LogManager>
{
    /// <summary>The place of a change that isn't worth an event.</summary>
    public const string Nowhere = "none";

    /// <summary>An error that the game got over.</summary>
    public static void CrashReportLogException(Exception e) => Log.Warn(e.ToString());

    /// <summary>A line that goes with the next report of a crash.</summary>
    public static void CrashlyticsLog(string msg) => Log.Info(msg);

    /// <param name="parameters">In the order in which they are sent.</param>
    static void Report(string eventName, params ReadOnlySpan<(string Name, object? Value)> parameters) { }

    /// <summary>Adds what the player wears.</summary>
    static void ReportWithPlayer(string eventName, params ReadOnlySpan<(string Name, object? Value)> parameters) => Report(eventName, parameters);

    static string GetRarityString(int rarity) => rarity is >= 1 and <= 6 ? Rarities[rarity - 1] : "";

    static readonly string[] Rarities = ["C", "B", "A", "S", "SS", "SSS"];
}
