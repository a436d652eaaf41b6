namespace Thornvale.Game.Systems;

/// <summary>The meditation garden at work. It rests yet.</summary>
public static partial class MeditationSystem
{
    public static void Init() { }

    public static void Clear() { }
}
