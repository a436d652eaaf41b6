namespace Thornvale.Game.Systems;

/// <summary>The meditation garden at work. It rests yet.</summary>
public static partial class MeditationSystem
{
    public const int MINIGAME_GRID_X_SIZE = 7, MINIGAME_GRID_Y_SIZE = 4;

    public static void Init() { }

    public static void Clear() { }
}
