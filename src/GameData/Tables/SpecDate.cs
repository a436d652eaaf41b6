using System.Globalization;

namespace Thornvale.GameData.Tables;

/// <summary>Dates of the tables are UTC and stay as they are written.</summary>
static class SpecDate
{
    public static DateTime Read(string? text) =>
        DateTime.Parse(text ?? throw new FormatException("A date is missing."), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
}
