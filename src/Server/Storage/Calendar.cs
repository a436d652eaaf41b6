namespace Thornvale.Server.Storage;

/// <summary>Days, weeks and seasons turn at midnight UTC, as on the client's clock. Every season lasts a week, from Monday to Monday.</summary>
sealed class Calendar(TimeProvider clock, Installation installation)
{
    static readonly DateTimeOffset firstMonday = new(1970, 1, 5, 0, 0, 0, TimeSpan.Zero);

    public DateTimeOffset Now => clock.GetUtcNow();

    public long Seconds => Now.ToUnixTimeSeconds();

    public int Day => DayOf(Now);

    public int Week => WeekOf(Now);

    /// <summary>From 1, the one that runs when the server is installed. A clock that was put back changes nothing about that.</summary>
    public int Season => Math.Max(1, Week - WeekOf(installation.Since) + 1);

    public DateTimeOffset StartOf(int season) => firstMonday.AddDays(7 * (WeekOf(installation.Since) + season - 1));

    public int SecondsLeft => (int)Math.Ceiling((StartOf(Season + 1) - Now).TotalSeconds);

    /// <summary>How much of a season is over, from 0 to 1.</summary>
    public double Elapsed(int season) => Math.Clamp((Now - StartOf(season)) / TimeSpan.FromDays(7), 0, 1);

    /// <summary>Now, or the end of a season that is over.</summary>
    public DateTimeOffset Latest(int season) => season < Season ? StartOf(season + 1) : Now;

    /// <summary>The row whose turn a season is; 0 while the table is empty.</summary>
    public static int Turn(IReadOnlyList<SpecRow> rows, int season) => rows.Count == 0 ? 0 : rows[(season - 1) % rows.Count].id;

    public static int DayOf(DateTimeOffset time) => (int)(time - DateTimeOffset.UnixEpoch).TotalDays;

    static int WeekOf(DateTimeOffset time) => (int)Math.Floor((time - firstMonday).TotalDays / 7);
}
