using System.Globalization;
using JetBrains.Annotations;
using Parameters = System.Collections.Generic.OrderedDictionary<string, object?>;

namespace Thornvale.Game.Analytics;

/// <summary>
/// The entry point for analytics and crash reports, with one method per event. An event goes to the analytics client and, on phones,
/// to the platform's service. No event method throws: a failed event is replaced by <see cref="APPEVENT_CRASH"/>.
/// </summary>
public sealed partial class LogManager : GameObjectSingleton<LogManager>
{
    /// <summary>The "at" value that suppresses a currency event.</summary>
    public const string Nowhere = "none";

    static LogManager() => StaticState.ResetBy(ReloadDomain);

    [Flags]
    enum Extras
    {
        None = 0,

        /// <summary>Refreshes the fixed user values first.</summary>
        UserValues = 1,

        /// <summary>Appends the equipped items.</summary>
        Equipment = 2,
    }

    /// <summary>The crash reporter has the player's id. Never true on a desktop.</summary>
    public static bool IsServiceInitialized { get; private set; }

    static ICrashService Service => PlatformServices.CrashReports;

    /// <summary>Without a receiver no event is built.</summary>
    static bool HasReceiver => MerrowEvent.Initialized || IsServiceInitialized;

    /// <summary>Runs once, after the first scene has been created.</summary>
    public static void RuntimeInit()
    {
        if (IsServiceInitialized) return;
        Service.CheckDependencies(static isAvailable =>
        {
            if (!isAvailable) return;
            Service.EnableCollection();
            Service.SetCustomKey("version", Application.Version);
            Service.SetCustomKey("zone", "live");
            Service.SetCustomKey("language", Application.SystemLanguage.ToEnumString());
        });
    }

    public static void SetServiceUserID(int uid)
    {
        if (IsServiceInitialized || !Application.IsMobilePlatform) return;
        Service.SetUserId($"{uid}");
        IsServiceInitialized = true;
    }

    /// <summary>Writes a line to the game's log and to the crash reporter.</summary>
    public static void CrashReportLog(string msg)
    {
        Log.Info(msg);
        if (IsServiceInitialized) Service.Log(msg);
    }

    /// <summary>Runs a step that must not stop its caller. A failure is logged as an error, and its message goes to the crash log.</summary>
    public static void RunCrashLogged<T>(Action<T> step, T argument)
    {
        try
        {
            step(argument);
        }
        catch (Exception error)
        {
            Log.Error("A step failed and was skipped", error);
            CrashReportLog(error.Message);
        }
    }

    public static void RunCrashLogged(Action step) => RunCrashLogged(static step => step(), step);

    /// <summary>Records an exception from which the game has recovered.</summary>
    [PublicAPI]
    public static void CrashReportLogException(Exception e)
    {
        Log.Warn(e.ToString());
        if (IsServiceInitialized) Service.LogException(e);
    }

    public static void APPEVENT_CRASH(string eventName) => Try(nameof(APPEVENT_CRASH), () =>
    {
        ReportCustom(nameof(APPEVENT_CRASH), new Parameters { ["name"] = eventName });
        CrashReportLog(eventName);
    });

    public static void ReloadDomain() => IsServiceInitialized = false;

    protected override void Enabled() => Subscribe(Loop.Current.App.Paused, MerrowEvent.FlushBuffer);

    /// <summary>For events whose values are at hand, in the order in which they are sent.</summary>
    static void Report(string eventName, params ReadOnlySpan<(string Name, object? Value)> values) => Report(eventName, Extras.UserValues, values);

    static void ReportWithPlayer(string eventName, params ReadOnlySpan<(string Name, object? Value)> values) =>
        Report(eventName, Extras.UserValues | Extras.Equipment, values);

    /// <returns>Whether the event was handed to the receivers.</returns>
    static bool Report(string eventName, Extras extras, params ReadOnlySpan<(string Name, object? Value)> values) =>
        HasReceiver && ReportStored(eventName, [.. values], extras);

    static bool ReportStored(string eventName, (string, object?)[] values, Extras extras) => Report(eventName, () => values, extras);

    /// <summary>For events whose values are read from the player's records, which may fail.</summary>
    static bool Report(string eventName, Func<(string Name, object? Value)[]> read, Extras extras = Extras.UserValues) => Attempt(eventName, () =>
    {
        if (extras.HasFlag(Extras.UserValues)) SetCustomFixedValue();
        Parameters parameters = [];
        foreach (var (name, value) in read()) parameters[name] = value;
        if (extras.HasFlag(Extras.Equipment))
            foreach (var (name, value) in GetCommonPlayerInfo()) parameters.Add(name, value);
        ReportCustom(eventName, parameters);
    });

    /// <summary>Runs the steps of an event, and sends the fallback event if they fail.</summary>
    static bool Attempt(string eventName, Action send)
    {
        if (!HasReceiver) return false;
        if (Try(eventName, send)) return true;
        APPEVENT_CRASH(eventName);
        return false;
    }

    /// <summary>Callers are often in the middle of granting a reward, so no analytics error may reach them.</summary>
    static bool Try(string eventName, Action send)
    {
        try
        {
            send();
            return true;
        }
        catch (Exception error)
        {
            Log.Warn($"The analytics event {eventName} failed: {error}");
            return false;
        }
    }

    static void ReportCustom(string eventName, Parameters parameters)
    {
        MerrowEvent.ReportCustom(eventName, parameters);
        LogServiceEvent(eventName, parameters);
    }

    static void LogServiceEvent(string eventName, Parameters parameters)
    {
        if (IsServiceInitialized) Try(eventName, () => Service.LogEvent(eventName, ParseParameters(parameters)));
    }

    static List<(string, string)> ParseParameters(Parameters inst) =>
        [.. inst.Select(static entry => (entry.Key, StringHelper.ObjectToString(entry.Value)))];

    static string Price(double price) => price.ToString("N2", CultureInfo.InvariantCulture);

    static string Join<T>(IEnumerable<T> values) => string.Join(';', values);

    static string Join<T>(IEnumerable<T> entries, Func<T, object> value) => Join(entries.Select(value));
}
