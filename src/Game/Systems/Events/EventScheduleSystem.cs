namespace Thornvale.Game.Systems.Events;

/// <summary>Compares the event calendar with the clock, records each event's state, and announces starts and ends.</summary>
public static class EventScheduleSystem
{
    static SpecEventSchedule[] _listSpecEventSchedule = [];

    static EventScheduleSystem() => StaticState.ResetBy(Reset);

    public static bool isInitialized { get; private set; }

    /// <summary>Not raised for an event that is first seen in its after-period. A listener that subscribes late checks for itself.</summary>
    public static Callbacks<eGameEventType> OnEventStart { get; } = new();

    public static Callbacks<eGameEventType> OnEventEnd { get; } = new();

    /// <summary>The states are kept in the normal data, also during the dream.</summary>
    static PlayerEvent Record => PDManager.NormalThemeData.Event;

    public static void Init()
    {
        if (!isInitialized)
        {
            _listSpecEventSchedule = [.. SpecCall.GetEventScheduleAll()];
            TimeManager.OnQuarterTick.Add(CheckEvent);
            CheckEvent();
            isInitialized = true;
        }
        SummerEventSystem.Init();
    }

    /// <summary>The schedule keeps running.</summary>
    public static void Clear() => SummerEventSystem.Clear();

    /// <summary>An event stays open through its after-period.</summary>
    public static bool HasOpenedEvent(eGameEventType type) => TryGetOpenedEvent(type) is not null;

    public static EventInfoData? TryGetOpenedEvent(eGameEventType type)
    {
        // PERF: index loops here and below, since these run during battles.
        var infos = Record.Infos;
        for (int i = 0; i < infos.Count; i++)
            if (infos[i].IsOpen && infos[i].Spec?.type == type) return infos[i];
        return null;
    }

    public static void CheckEvent()
    {
        var now = TimeManager.Now;
        var infos = Record.Infos;
        for (int i = 0; i < infos.Count; i++)
        {
            if (infos[i] is not { IsOpen: true, Spec: { } row } || !IsChecked(row) || Covers(row, now)) continue;
            infos[i].SetEventState(eEventInfoState.DONE);
            OnEventEnd.Raise(row.type);
        }
        foreach (var row in _listSpecEventSchedule)
        {
            if (!Covers(row, now) || !IsChecked(row)) continue;
            if (row.endDateTimeToUTCDateTime <= now) Record.AddEventInfo(row.event_id, eEventInfoState.AFTER_PROGRESS);
            else if (Record.AddEventInfo(row.event_id, eEventInfoState.IN_PROGRESS)) OnEventStart.Raise(row.type);
        }
    }

    static bool IsChecked(SpecEventSchedule row) =>
        PDManager.Theme == eGameTheme.NORMAL || PDManager.Theme == eGameTheme.DREAM && row.type == eGameEventType.DREAM;

    static bool Covers(SpecEventSchedule row, DateTime time) => row.startDateTimeToUTCDateTime <= time && time <= row.finalEndDateTimeToUTCDateTime;

    static void Reset()
    {
        (_listSpecEventSchedule, isInitialized) = ([], false);
        OnEventStart.Clear();
        OnEventEnd.Clear();
    }
}
