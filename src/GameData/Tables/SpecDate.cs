using System.Globalization;
using System.Runtime.CompilerServices;

namespace Thornvale.GameData.Tables;

/// <summary>Dates of the tables are UTC and stay as they are written.</summary>
static class SpecDate
{
    public static DateTime Read(string? text, [CallerArgumentExpression(nameof(text))] string column = "") =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date)
            ? date
            : throw new FormatException($"{column} is no date but \"{text}\".");
}
