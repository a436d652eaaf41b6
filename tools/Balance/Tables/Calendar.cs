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

    /// <summary>An event within a season. On a season pass's last day nothing can be earned any more, only claimed.</summary>
    public static SpecEventSchedule Event(eGameEventType type, int id, int season, int fromDay, int days)
    {
        var start = First.AddDays(DaysPerSeason * season + fromDay);
        var end = start.AddDays(days).AddSeconds(-1);
        return new()
        {
            id = id, type = type, event_id = id, start_date = Text(start), final_end_date = Text(end),
            end_date = Text(type == eGameEventType.SEASON_PASS ? start.AddDays(days - 1) : end),
        };
    }

    static string Text(DateTime moment) => moment.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
