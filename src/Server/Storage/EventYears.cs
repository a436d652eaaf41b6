using System.Globalization;
using System.Text.RegularExpressions;

namespace Thornvale.Server.Storage;

/// <summary>The game data has events for some years. When they are over, they begin again.</summary>
static partial class EventYears
{
    public static string Renew(string tables, DateTime now)
    {
        var dates = Dates().Matches(tables).Select(date => Read(date.Value)).ToList();
        if (dates.Count == 0 || now <= dates.Max()) return tables;

        // Whole weeks keep events on their weekday.
        int lap = (int)Math.Ceiling((dates.Max() - dates.Min()).TotalDays / 7) * 7;
        int days = lap * (int)Math.Ceiling((now - dates.Max()).TotalDays / lap);
        return Dates().Replace(tables, date => Read(date.Value).AddDays(days).ToString(Form, CultureInfo.InvariantCulture));
    }

    const string Form = "yyyy-MM-dd HH:mm:ss";

    static DateTime Read(string date) => DateTime.ParseExact(date, Form, CultureInfo.InvariantCulture);

    [GeneratedRegex("""(?<=_date": ")\d{4}-\d\d-\d\d \d\d:\d\d:\d\d""")]
    private static partial Regex Dates();
}
