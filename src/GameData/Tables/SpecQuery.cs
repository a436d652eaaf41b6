namespace Thornvale.GameData.Tables;

/// <summary>
/// Queries by columns other than the key. Each index is built on first use and cached with the table, keyed by the selector delegate. The
/// selector must therefore be a method or a static lambda: a capturing one is a new key on every call and leaks memory.
/// </summary>
public static class SpecQuery
{
    /// <summary>The rows whose column holds the value, in document order.</summary>
    public static IReadOnlyList<TRow> Rows<TKey, TRow, TColumn>(
        this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column, TColumn value) where TColumn : notnull =>
        table.Groups(column).GetValueOrDefault(value) ?? [];

    /// <summary>The first row whose column holds the value, or null.</summary>
    public static TRow? Row<TKey, TRow, TColumn>(
        this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column, TColumn value) where TColumn : notnull =>
        table.Groups(column).TryGetValue(value, out var rows) ? rows[0] : default;

    /// <summary>Builds a column's index now instead of at its first query.</summary>
    public static void BuildIndex<TKey, TRow, TColumn>(this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column) where TColumn : notnull =>
        table.Groups(column);

    /// <summary>Computes a value from the rows once and caches it.</summary>
    public static T Once<TKey, TRow, T>(this ISpecData<TKey, TRow> table, Func<IReadOnlyList<TRow>, T> find) where T : class
    {
        var cache = ((IQueryCache)table).Results;
        return (T)(cache.TryGetValue(find, out object? found) ? found : cache.GetOrAdd(find, find(table.All)));
    }

    static Dictionary<TColumn, TRow[]> Groups<TKey, TRow, TColumn>(
        this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column) where TColumn : notnull
    {
        var cache = ((IQueryCache)table).Results;
        return (Dictionary<TColumn, TRow[]>)(cache.TryGetValue(column, out object? groups) ? groups : cache.GetOrAdd(column, Group(table.All, column)));
    }

    // Apart, because its closures would be allocated at each query.
    static Dictionary<TColumn, TRow[]> Group<TRow, TColumn>(IReadOnlyList<TRow> rows, Func<TRow, TColumn?> column) where TColumn : notnull =>
        rows.Where(row => column(row) is not null).GroupBy(row => column(row)!).ToDictionary(static group => group.Key, static group => group.ToArray());
}
