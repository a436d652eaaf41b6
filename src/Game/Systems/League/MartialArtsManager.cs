namespace Thornvale.Game.Systems.League;

/// <summary>The martial-arts league. It is closed yet.</summary>
public sealed partial class MartialArtsManager
{
    /// <summary>Of the player's league; 0 while none is known.</summary>
    public static int LeagueId => 0;

    /// <summary>Of the season; none while no league is known.</summary>
    public static DateTime? LeagueEnd => null;
}
