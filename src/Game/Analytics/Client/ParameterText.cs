/*
 * Turns parameters of mixed types into the texts that custom events carry. Assign refills a whole
 * map and Set adds one entry, both skipping unusable names and formatting values independently of
 * the culture.
 */
using System.Globalization;

namespace Thornvale.Game.Analytics;

/// <summary>Copies parameters into a map of texts, without the names that every record already carries.</summary>
public static class DictParamHelper
{
    static readonly HashSet<string> reserved = new(["device_id", "bundle_id", "app_version", "platform"], StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// True for a name to skip: null, empty or reserved in any casing, so "Platform" is refused
    /// like "platform".
    /// </summary>
    public static bool IgnoreEventName(string? eventName) => string.IsNullOrEmpty(eventName) || reserved.Contains(eventName);

    /// <summary>
    /// A repeated key overwrites the earlier value, and a null value is stored as "".
    /// </summary>
    public static void Set(string? key, object? value, IDictionary<string, string> target)
    {
        if (!IgnoreEventName(key)) target[key!] = StringHelper.ObjectToString(value);
    }

    public static void Assign(IReadOnlyDictionary<string, object?>? from, IDictionary<string, string> target)
    {
        // Cleared even when there are no parameters, or the previous event's values would be sent
        // again.
        target.Clear();
        if (from is null) return;
        foreach (var (name, value) in from) Set(name, value, target);
    }
}

public static class StringHelper
{
    public static string ObjectToString(object? obj) => Convert.ToString(obj, CultureInfo.InvariantCulture) ?? "";
}

public static class EnumHelper
{
    public static string ToEnumString<T>(T value) where T : struct, Enum => value.ToEnumString();
}
