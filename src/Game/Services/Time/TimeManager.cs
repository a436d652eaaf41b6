using JetBrains.Annotations;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Game.Services;

/// <summary>The server-synchronized game clock and its periodic events. Days and hours are UTC; seconds count from year 1.</summary>
public sealed partial class TimeManager : GameObjectSingleton<TimeManager>
{
    /// <summary>If the device clock jumps by more seconds than this between two ticks, it was changed or the machine slept.</summary>
    const long SYSTEM_TIME_UPDATE_GAP = 60;

    static long _gapSecond;
    static bool isNetworkFine = true;

    long _prevSystemTimeSecondTick;
    long _prevSystemTimeSecondQuarterTick;
    int lastCheckedHours;
    float _deltaTime = .1f;

    static TimeManager() => StaticState.ResetBy(Reset);

    public static DateTime Now => Clock.Now.AddSeconds(_gapSecond + UserConfig.TimeAdder);

    public static long Seconds => Now.Ticks / TimeSpan.TicksPerSecond;

    public static long NowDays => Now.Ticks / TimeSpan.TicksPerDay;

    public static DateTime Tomorrow => Now.Date.AddDays(1);

    [PublicAPI]
    public static long SecondsUntilNextDay => (long)(Tomorrow - Now).TotalSeconds;

    /// <summary>Once a second of real time.</summary>
    public static Callbacks OnTick { get; set; } = new();

    public static Callbacks OnQuarterTick { get; set; } = new();
    public static Callbacks OnNextHour { get; set; } = new();

    /// <summary>After the day's contents have been reset.</summary>
    public static Callbacks OnNextDay { get; set; } = new();

    /// <summary>Frames a second, smoothed.</summary>
    public static float FrameCounter => 1 / (Instance?._deltaTime ?? 1f / Loop.FramesPerSecond);

    public static DateTime Jan1st1970 => DateTime.UnixEpoch;

    static long SystemSeconds => (long)(Clock.Now - Jan1st1970).TotalSeconds;

    public static long GetUnixServerTimeToClientTimeSec(long serverUnixTimeSec) =>
        Jan1st1970.Ticks / TimeSpan.TicksPerSecond + serverUnixTimeSec;

    /// <summary>Synchronizes the clock and restarts the tick loops and the login step.</summary>
    /// <param name="serverTime">Unix seconds; 0 keeps the current offset.</param>
    public static void SetServerTime(long serverTime)
    {
        if (serverTime != 0) _gapSecond = serverTime - SystemSeconds;
        Instance?.StartLoops();
    }

    [PublicAPI]
    public static void AddNextDayEvent(Action action) => OnNextDay.Add(action);

    [PublicAPI]
    public static void RemoveNextDayEvent(Action action) => OnNextDay.Remove(action);

    /// <summary>Waits in scaled time. The next <see cref="SetServerTime"/> cancels it.</summary>
    public static void DelayAction(float delay, Action action) => Instance?.StartRoutine(WaitAndCall(delay, action));

    protected override void Update() => _deltaTime += (Time.Delta - _deltaTime) * .1f;

    void StartLoops()
    {
        _prevSystemTimeSecondTick = _prevSystemTimeSecondQuarterTick = SystemSeconds;
        StopAllRoutines();
        StartRoutine(TickProcess());
        StartRoutine(QuarterTickProcess());
        StartRoutine(OneMinProcess());
        StartRoutine(OnLoginProcess());
    }

    IEnumerator<Pause> TickProcess()
    {
        while (CanTick(ref _prevSystemTimeSecondTick))
        {
            OnTick.Raise();
            CheckNextHour();
            CheckNextDay();
            PDManager.NormalThemeData.Profile.PlayTimeSec++;
            yield return Pause.RealSeconds(1);
        }
    }

    IEnumerator<Pause> QuarterTickProcess()
    {
        while (CanTick(ref _prevSystemTimeSecondQuarterTick))
        {
            OnQuarterTick.Raise();
            yield return Pause.RealSeconds(.25);
        }
    }

    static IEnumerator<Pause> OneMinProcess()
    {
        while (!GameScenes.IsGame) yield return Pause.RealSeconds(1);
        while (!PDManager.IsPrevPauseState)
        {
            RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ALL);
            yield return Pause.RealSeconds(60);
        }
    }

    static IEnumerator<Pause> WaitAndCall(float delay, Action action)
    {
        yield return Pause.Seconds(delay);
        action();
    }

    /// <summary>False in the background, and after a clock jump, which starts a resynchronization.</summary>
    bool CanTick(ref long previous)
    {
        if (PDManager.IsPrevPauseState) return false;

        long now = SystemSeconds;
        if (Math.Abs(previous - now) > SYSTEM_TIME_UPDATE_GAP)
        {
            _ = StopAndUpdateServerTime();
            return false;
        }
        previous = now;
        return true;
    }

    async GameTask StopAndUpdateServerTime()
    {
        StopAllRoutines();
        try
        {
            await NetworkManager.RequestCheckGameVersion(false);
            await PDManager.SaveImmediatelyAll(SaveType.Sync);
        }
        finally
        {
            // The tick loops must restart even if the requests failed.
            SetServerTime(NetworkManager.LastResponseTimeStamp);
        }
    }

    void CheckNextHour()
    {
        if (!PDManager.IsInitialized || !InGameManager.Loaded) return;
        if (Now.Hour == lastCheckedHours) return;

        lastCheckedHours = Now.Hour;
        OnNextHour.Raise();
    }

    /// <summary>
    /// Runs every tick. Call it also before spending a daily allowance. The day does not change during a request that blocks input, so that
    /// a claim in flight at midnight still counts for the day on which it was made.
    /// </summary>
    public static void CheckNextDay()
    {
        if (!PDManager.IsInitialized || !InGameManager.Loaded || NetworkManager.IsBlocking) return;
        var profile = PDManager.Data.Profile;
        if (profile.LastLoginTimeSecond != 0 && profile.LastLoginTimeSecond / 86_400 == NowDays) return;

        profile.LastLoginTimeSecond = Seconds;
        ContentResetSystem.ContentReset();
        OnNextDay.Raise();
    }

    static void Reset()
    {
        _gapSecond = 0;
        isNetworkFine = true;
        BaseTimeScale = CloverTimeScale = MultTimeScale = StageSelectTimeScale = 1;
        foreach (var listeners in (Callbacks[])[OnTick, OnQuarterTick, OnNextHour, OnNextDay]) listeners.Clear();
    }
}
