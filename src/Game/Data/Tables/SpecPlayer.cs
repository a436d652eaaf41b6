namespace Thornvale.Game.Data.Tables;

/// <summary>What a few questions to the game data need to know of the player. Whoever holds the answer sets it.</summary>
public static class SpecPlayer
{
    public static Func<int> BestStage { get; set; } = () => 1;
    public static Func<int> FoxGradeLevel { get; set; } = () => 0;
    public static Func<SpecBossRaidBoss?> RaidBoss { get; set; } = () => null;
    public static Func<eNotificationPlatformType, bool> Sees { get; set; } = platform => platform == eNotificationPlatformType.GLOBAL;
}
