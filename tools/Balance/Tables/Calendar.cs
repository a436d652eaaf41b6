using System.Globalization;

namespace Thornvale.Balance.Tables;

/// <summary>Five years of seasons of four weeks, each from Monday to Monday, in the game's clock (UTC).</summary>
static class Calendar
{
    public const int Seasons = 65, DaysPerSeason = 28;

    static readonly DateTime First = new(2025, 6, 2, 0, 0, 0, DateTimeKind.Utc);

    public static string Begin => Text(First);
    public static string End => Season(Seasons).End;

    /// <summary>Seasons count from 0.</summary>
    public static (string Start, string End) Season(int number) => Days(DaysPerSeason * number, DaysPerSeason);

    public static (string Start, string End) Days(int from, int count) => (Text(First.AddDays(from)), Text(First.AddDays(from + count)));

    static string Text(DateTime moment) => moment.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
