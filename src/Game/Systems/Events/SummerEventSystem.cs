namespace Thornvale.Game.Systems.Events;

/// <summary>The summer event. It is closed yet.</summary>
public static partial class SummerEventSystem
{
    public static bool IsOpened => false;
}
