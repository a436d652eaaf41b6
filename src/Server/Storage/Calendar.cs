namespace Thornvale.Server.Storage;

/// <summary>Days, weeks and seasons change at midnight UTC, as on the client. A season runs from Monday to Monday.</summary>
sealed class Calendar(TimeProvider clock, Installation installation)
{
    const int FirstYear = 2026;

    static readonly DateTimeOffset firstMonday = new(1970, 1, 5, 0, 0, 0, TimeSpan.Zero);

    public DateTimeOffset Now => clock.GetUtcNow();

    /// <summary>False if the clock has lost its time, as with an empty battery. It then starts again in a year before the game's first release.</summary>
    public bool IsPlausible => Now.Year >= FirstYear;

    public long Seconds => Now.ToUnixTimeSeconds();

    public int Day => DayOf(Now);

    /// <summary>Season 1 is the week of installation. Never below 1, even if the clock is set back.</summary>
    public int Season => Math.Max(1, WeekOf(Now) - WeekOf(installation.Since) + 1);

    public DateTimeOffset StartOf(int season) => firstMonday.AddDays(7 * (WeekOf(installation.Since) + season - 1));

    public int SecondsLeft => (int)Math.Ceiling((StartOf(Season + 1) - Now).TotalSeconds);

    /// <summary>The elapsed fraction of a season, from 0 to 1.</summary>
    public double Elapsed(int season) => Math.Clamp((Now - StartOf(season)) / TimeSpan.FromDays(7), 0, 1);

    /// <summary>The current time, or the end of the season if it is over.</summary>
    public DateTimeOffset Latest(int season) => season < Season ? StartOf(season + 1) : Now;

    /// <summary>Returns the id of the season's row, rotating through the table; 0 if the table is empty.</summary>
    public static int Turn(IReadOnlyList<SpecRow> rows, int season) => rows.Count == 0 ? 0 : rows[(season - 1) % rows.Count].id;

    public static int DayOf(DateTimeOffset time) => (int)(time - DateTimeOffset.UnixEpoch).TotalDays;

    public static int WeekOf(DateTimeOffset time) => (int)Math.Floor((time - firstMonday).TotalDays / 7);
}
