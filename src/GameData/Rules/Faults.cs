using System.Runtime.CompilerServices;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Collects rule violations, so that one run reports them all: "SpecStage.json, 12, time: 0 (a dungeon ends)".</summary>
public sealed class Faults
{
    readonly List<string> found = [];

    public bool None => found.Count == 0;

    public override string ToString() => string.Join('\n', found);

    public void Add(string fault) => found.Add(fault);

    /// <summary>The field name is taken from the argument expression, such as <c>stage.time</c>.</summary>
    public void Unless(bool good, SpecRow row, object? value, string rule, [CallerArgumentExpression(nameof(value))] string field = "")
    {
        if (!good) found.Add($"{row.GetType().Name}.json, {row.id}, {field[(field.LastIndexOf('.') + 1)..]}: {value ?? "nothing"} ({rule})");
    }

    /// <summary>Checks that the id refers to a row of another table. 0 means no reference, where that is allowed.</summary>
    public void Refer<T>(ISpecData<int, T> table, SpecRow row, int id, bool optional = false,
        [CallerArgumentExpression(nameof(id))] string field = "") where T : SpecRow =>
        Unless(id == 0 ? optional : table.Get(id) is not null, row, id, $"names no {typeof(T).Name}", field);

    /// <summary>The table has a row for each of the values.</summary>
    public void Covers<T>(IEnumerable<T> wanted, IEnumerable<T> present, string table, string what)
    {
        foreach (var missing in wanted.Except(present)) found.Add($"{table}.json has no row for {what} {missing}");
    }
}
