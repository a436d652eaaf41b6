namespace Thornvale.Game.Systems.League;

public enum eMartialArtsState
{
    /// <summary>No information, or the season's result has just been shown.</summary>
    NONE = 0,

    SEASON_OFF = 1,

    /// <summary>A season runs and the player has not joined it yet; opening the league joins.</summary>
    JOINED = 2,

    SEASON_ON = 3,
    SEASON_AGGREGATION = 4,

    /// <summary>The finished season's reward can be claimed.</summary>
    REWARDED = 5,
}
