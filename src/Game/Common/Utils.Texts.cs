using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>General utility functions. This file formats numbers and times for display.</summary>
public static partial class Utils
{
    public const int LongestAlphabetText = 24;

    // The powers of 1000 that fit a double. Parsed from text, because computed powers have rounding errors.
    static readonly double[] Thousands = [.. Enumerable.Range(0, 103).Select(static power => double.Parse($"1e{power * 3}"))];

    /// <summary>1.23A is 1,230, B stands for millions, and after Z comes AA. A negative amount has no text.</summary>
    public static string GetAlphabetText(double num)
    {
        Span<char> text = stackalloc char[LongestAlphabetText];
        return new string(text[..WriteAlphabetText(num, text)]);
    }

    /// <summary>As <see cref="GetAlphabetText"/>, without allocating.</summary>
    /// <param name="text">At least <see cref="LongestAlphabetText"/> long.</param>
    /// <returns>The number of characters written.</returns>
    public static int WriteAlphabetText(double num, Span<char> text)
    {
        int length = 0;
        if (num >= 0 && num < 1000) num.TryFormat(text, out length, "0");
        if (!(num >= 1000)) return length;

        int power = Array.BinarySearch(Thousands, num);
        if (power < 0) power = ~power - 1;
        (num / Thousands[power]).TryFormat(text, out length, "#,##0.00");
        int letter = power - 1;
        if (letter >= 26) text[length++] = (char)('A' + letter / 26 - 1);
        text[length++] = (char)('A' + letter % 26);
        return length;
    }

    /// <summary>1,234,567</summary>
    public static string GetThousandCommaText(long value) => value == 0 ? "0" : value.ToString("#,###");

    /// <inheritdoc cref="GetThousandCommaText(long)"/>
    public static string GetThousandCommaText(float value) => value == 0 ? "0" : value.ToString("#,###");

    /// <inheritdoc cref="GetThousandCommaText(long)"/>
    public static string GetThousandCommaText(double value) => value == 0 ? "0" : value.ToString("#,###");

    /// <summary>The two largest units: 2D 5H, 1H 0M, 3M 20S, 9S.</summary>
    public static string GetLeftTime(long seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        if (time.Days >= 1) return $"{time.Days}D {time.Hours}H";
        if (time.Hours >= 1) return $"{time.Hours}H {time.Minutes}M";
        return time.Minutes != 0 ? $"{time.Minutes}M {time.Seconds}S" : $"{time.Seconds}S";
    }

    /// <summary>30:05:59; days count as hours.</summary>
    public static string GetClockTime(long seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Minutes and seconds of the hour: 05 : 59.</summary>
    [PublicAPI]
    public static string GetConvertRemainTime(long seconds) => $"{seconds / 60 % 60:00} : {seconds % 60:00}";

    /// <summary>Returns transparent black if the text is not a colour.</summary>
    public static Color GetColor(string hex) => Color.TryParse(hex, out var color) ? color : default;

    public static string GenerateGUID() => Guid.NewGuid().ToString("N");
}
