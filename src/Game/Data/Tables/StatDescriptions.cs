/*
 * Turns a map of stats into display lines: the stat selects the text, and Stat formats its value.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Data.Tables;

public static class StatDescriptions
{
    /// <summary>One localised line per stat.</summary>
    [PublicAPI]
    public static List<string> ToDesc(this IReadOnlyDictionary<eStat, double> dic) =>
        [.. dic.Select(static stat => $"ShowValue_{stat.Key.ToEnumString()}".Localize(Stat.GetValueForDisplay(stat.Key, stat.Value)))];
}
