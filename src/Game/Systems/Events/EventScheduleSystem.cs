namespace Thornvale.Game.Systems.Events;

/// <summary>Opens and closes the events of the calendar. None is open yet.</summary>
public static partial class EventScheduleSystem
{
    public static void Init() { }

    public static void Clear() { }

    public static bool HasOpenedEvent(eGameEventType type) => TryGetOpenedEvent(type) is not null;

    public static EventInfoData? TryGetOpenedEvent(eGameEventType type) =>
        PDManager.NormalThemeData.Event.Infos.FirstOrDefault(info => info.IsOpen && info.Spec?.type == type);
}
