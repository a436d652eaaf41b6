namespace Thornvale.Game.Systems.Passes;

/// <summary>Follows the season of the pass. There is none yet.</summary>
public static partial class SeasonPassSystem
{
    public static void Init() { }

    public static void Clear() { }

    /// <summary>While a season runs, each day has quests of its own.</summary>
    public static void ResetDailyQuest() { }

    /// <summary>A new season has quests of its own.</summary>
    public static void ResetSeasonQuest() { }
}
