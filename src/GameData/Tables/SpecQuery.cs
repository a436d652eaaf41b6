namespace Thornvale.GameData.Tables;

/// <summary>
/// Questions to a table by other columns than its key. What an answer needs is built at the first question, kept with the
/// table and gone with it. It is kept under the function, so that must be a method or a static lambda: one that captures
/// something is new at every call and would fill the memory.
/// </summary>
public static class SpecQuery
{
    /// <summary>The rows whose column holds the value, in document order.</summary>
    public static IReadOnlyList<TRow> Rows<TKey, TRow, TColumn>(
        this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column, TColumn value) where TColumn : notnull =>
        table.Groups(column).GetValueOrDefault(value) ?? [];

    /// <summary>The first row whose column holds the value, or none.</summary>
    public static TRow? Row<TKey, TRow, TColumn>(
        this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column, TColumn value) where TColumn : notnull =>
        table.Groups(column).TryGetValue(value, out var rows) ? rows[0] : default;

    /// <summary>Anything that follows from the rows alone, worked out once.</summary>
    public static T Once<TKey, TRow, T>(this ISpecData<TKey, TRow> table, Func<IReadOnlyList<TRow>, T> find) where T : class
    {
        var findings = ((IFindings)table).Findings;
        if (!findings.TryGetValue(find, out object? found))
            findings.Add(find, found = find(table.All));
        return (T)found;
    }

    static Dictionary<TColumn, TRow[]> Groups<TKey, TRow, TColumn>(
        this ISpecData<TKey, TRow> table, Func<TRow, TColumn?> column) where TColumn : notnull
    {
        var findings = ((IFindings)table).Findings;
        if (!findings.TryGetValue(column, out object? groups)) findings.Add(column, groups = Group(table.All, column));
        return (Dictionary<TColumn, TRow[]>)groups;
    }

    // PERF: apart from the question above, which would else pay for these closures each time that it is asked.
    static Dictionary<TColumn, TRow[]> Group<TRow, TColumn>(IEnumerable<TRow> rows, Func<TRow, TColumn?> column) where TColumn : notnull =>
        rows.Where(row => column(row) is not null).GroupBy(row => column(row)!).ToDictionary(group => group.Key, group => group.ToArray());
}
