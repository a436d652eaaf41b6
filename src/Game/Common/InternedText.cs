using System.Globalization;

namespace Thornvale.Game.Common;

/// <summary>
/// Joins a prefix and a value, and returns the same string each time, so that names built during a fight allocate only once. Meant for
/// small sets of values, because nothing is ever removed. Main thread only.
/// </summary>
public static class InternedText
{
    public static string Of<T>(string prefix, T value) where T : notnull
    {
        if (!Cache<T>.Texts.TryGetValue((prefix, value), out string? text))
            Cache<T>.Texts[(prefix, value)] = text = string.Create(CultureInfo.InvariantCulture, $"{prefix}{value}");
        return text;
    }

    static class Cache<T>
    {
        public static readonly Dictionary<(string Prefix, T Value), string> Texts = [];
    }
}
