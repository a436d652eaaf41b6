using System.Globalization;

namespace Thornvale.Balance.Tables;

/// <summary>Five years of seasons of four weeks, each from Monday to Monday, in the game's clock (UTC).</summary>
static class Calendar
{
    public const int Seasons = 65, DaysPerSeason = 28;

    static readonly DateTime First = new(2025, 6, 2, 0, 0, 0, DateTimeKind.Utc);

    public static string Begin => Text(First);
    public static string End => Text(First.AddDays(Seasons * DaysPerSeason));

    public static (string Start, string End) Days(int from, int count) => (Text(First.AddDays(from)), Text(First.AddDays(from + count)));

    /// <summary>An event within a season. On its last day nothing can be earned any more, only fetched.</summary>
    public static SpecEventSchedule Event(eGameEventType type, int id, int season, int fromDay, int days)
    {
        var start = First.AddDays(DaysPerSeason * season + fromDay);
        return new()
        {
            id = id, type = type, event_id = id, start_date = Text(start), end_date = Text(start.AddDays(days - 1)),
            final_end_date = Text(start.AddDays(days).AddSeconds(-1)),
        };
    }

    static string Text(DateTime moment) => moment.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
