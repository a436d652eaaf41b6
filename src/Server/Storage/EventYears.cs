using System.Globalization;
using System.Text.RegularExpressions;
using Thornvale.GameData.Tables;

namespace Thornvale.Server.Storage;

/// <summary>The tables schedule events for a few years. After the last one, the schedule repeats.</summary>
static partial class EventYears
{
    public static bool AreOver(SpecTables tables, DateTimeOffset now) =>
        tables.SpecEventSchedule.All.Count > 0 && tables.SpecEventSchedule.All.Max(row => row.finalEndDateTimeToUTCDateTime) < now.UtcDateTime;

    /// <summary>Shifts all dates in the tables forward until the last one is in the future.</summary>
    public static string Renew(string tables, DateTimeOffset now)
    {
        var dates = Dates().Matches(tables).Select(date => Read(date.Value)).ToList();
        // Whole weeks keep events on their weekday.
        int lap = (int)Math.Ceiling((dates.Max() - dates.Min()).TotalDays / 7) * 7;
        int days = lap * (int)Math.Ceiling((now.UtcDateTime - dates.Max()).TotalDays / lap);
        return Dates().Replace(tables, date => Read(date.Value).AddDays(days).ToString(Form, CultureInfo.InvariantCulture));
    }

    const string Form = "yyyy-MM-dd HH:mm:ss";

    static DateTime Read(string date) => DateTime.ParseExact(date, Form, CultureInfo.InvariantCulture);

    [GeneratedRegex("""(?<=_date": ")\d{4}-\d\d-\d\d \d\d:\d\d:\d\d""")]
    private static partial Regex Dates();
}
