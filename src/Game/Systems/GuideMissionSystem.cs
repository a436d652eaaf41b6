namespace Thornvale.Game.Systems;

/// <summary>The mission that leads the player on. There is none yet.</summary>
public static partial class GuideMissionSystem
{
    public static void Init() { }

    public static void Clear() { }

    /// <inheritdoc cref="MissionConditionSystem.GetMaxValue"/>
    public static int GetMaxValue(SpecGuideMission? mission) => mission is null ? 0 : MissionConditionSystem.GetMaxValue(mission.type, mission.value);
}
