namespace Thornvale.Game.Systems;

/// <summary>Starts the day's and the week's contents anew. There are none yet.</summary>
public static partial class ContentResetSystem
{
    public static void Init() { }

    public static void ContentReset() { }
}
