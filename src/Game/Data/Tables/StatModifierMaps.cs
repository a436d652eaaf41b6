namespace Thornvale.Game.Data.Tables;

/// <summary>Reads a map of modifiers in which a missing stat counts as 0.</summary>
public static class StatModifierMaps
{
    public static double NotNullValue(this IReadOnlyDictionary<eStat, StatModifier> dic, eStat statKey) => dic.GetValueOrDefault(statKey)?.Value ?? 0;

    public static double NotNullValueRate(this IReadOnlyDictionary<eStat, StatModifier> dic, eStat statKey) => dic.GetValueOrDefault(statKey)?.ValueRate ?? 0;
}
