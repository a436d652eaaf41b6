namespace Thornvale.Game.Systems.Dream;

/// <summary>Follows the seasons of the dream. It is closed yet.</summary>
public static partial class DreamSystem
{
    public static bool IsOpened => false;

    public static void Init() { }

    /// <summary>At each new day.</summary>
    public static void UpdateDayCount() { }

    /// <summary>The last chapter that is open today.</summary>
    public static int EnabledMaxChapter => 1;

    public static eDreamTheme GetTheme() => eDreamTheme.FIRE;

    /// <summary>The stages of the season's theme.</summary>
    public static eStageType GetStageType() => eStageType.DUNGEON_DREAM_1;
}
