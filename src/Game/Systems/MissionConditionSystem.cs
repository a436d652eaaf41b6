namespace Thornvale.Game.Systems;

/// <summary>Tells all quests and missions what the player does. There are none yet.</summary>
public static partial class MissionConditionSystem
{
    /// <summary>Something happened, so many times.</summary>
    public static void ReportMission(eMissionType type, int value) { }

    /// <summary>The player's state may have changed: missions that depend on it count anew.</summary>
    public static void UpdateMission() { }
}
