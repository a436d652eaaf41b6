namespace Thornvale.Game.Systems.Events;

/// <summary>The summer event. Not implemented yet: it never opens.</summary>
public static partial class SummerEventSystem
{
    public static bool IsOpened => false;

    public static SeasonEventSummerData? Data => PDManager.Data.Event.SeasonEventSummer;

    public static void Init() { }

    public static void Clear() { }
}
