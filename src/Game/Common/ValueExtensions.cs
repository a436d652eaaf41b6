using Google.Protobuf.Collections;
using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>Stat dictionary arithmetic, date and number conversions, shuffling and sorting.</summary>
public static class ValueExtensions
{
    /// <summary>The sum per stat. Entries whose value is 0 are skipped.</summary>
    public static Dictionary<eStat, double> Merge(this IReadOnlyDictionary<eStat, double> dic1, IReadOnlyDictionary<eStat, double> dic2)
    {
        Dictionary<eStat, double> sum = [];
        foreach (var (stat, value) in dic1.Concat(dic2))
            if (value != 0) sum[stat] = sum.GetValueOrDefault(stat) + value;
        return sum;
    }

    public static Dictionary<eStat, double> Minus(this IReadOnlyDictionary<eStat, double> dic1) => dic1.Multiple(-1);

    [PublicAPI]
    public static Dictionary<eStat, double> GetDifference(this IReadOnlyDictionary<eStat, double> dic1, IReadOnlyDictionary<eStat, double> dic2) => dic1.Merge(dic2.Minus());

    public static Dictionary<eStat, double> Multiple(this IReadOnlyDictionary<eStat, double> dic1, int multiple) =>
        dic1.ToDictionary(static stat => stat.Key, stat => stat.Value * multiple);

    /// <summary>The stats that only the first dictionary has.</summary>
    [PublicAPI]
    public static Dictionary<eStat, double> GetNewValue(this IReadOnlyDictionary<eStat, double> dic1, IReadOnlyDictionary<eStat, double> dic2) =>
        dic1.Where(stat => stat.Key != eStat.None && !dic2.ContainsKey(stat.Key)).ToDictionary();

    /// <summary>From seconds of the game clock.</summary>
    public static DateTime ToDateTime(this long second) => new(second * TimeSpan.TicksPerSecond, DateTimeKind.Utc);

    /// <inheritdoc cref="ToDateTime(long)"/>
    public static DateTime ToDateTime(this int second) => ((long)second).ToDateTime();

    /// <summary>Whole days of the game clock.</summary>
    public static long ToDays(this DateTime dateTime) => dateTime.Ticks / TimeSpan.TicksPerDay;

    [PublicAPI]
    public static string ToStringPointerDrop(this double value) => value.ToString("F0");

    /// <summary>1st, 2nd, 3rd, 4th, 11th, 21st; 0 stays 0.</summary>
    public static string ToOrdinalNumbers(this int source)
    {
        if (source == 0) return "0";
        int last = Math.Abs(source % 10), lastTwo = Math.Abs(source % 100);
        return source + (lastTwo is >= 11 and <= 13 ? "th" : last switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });
    }

    /// <summary>Lazy; each enumeration gives a new order. LINQ provides the overload without a random source.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source, Dice rng)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(rng);
        return Draw(source, rng);
    }

    static IEnumerable<T> Draw<T>(IEnumerable<T> source, Dice rng)
    {
        T[] left = [.. source];
        for (int i = 0; i < left.Length; i++)
        {
            int drawn = rng.Next(i, left.Length);
            yield return left[drawn];
            left[drawn] = left[i];
        }
    }

    /// <summary>In place.</summary>
    public static void Sort<T>(this RepeatedField<T> field, Comparison<T> comparison)
    {
        var sorted = field.ToList();
        sorted.Sort(comparison);
        field.Clear();
        field.AddRange(sorted);
    }
}
