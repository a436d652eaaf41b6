using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Thornvale.GameData.Tables;

/// <summary>A table with a key index over the parsed list. Rows are not copied.</summary>
sealed class InnerData<TKey, TRow> : ISpecData<TKey, TRow>, IQueryCache where TKey : notnull where TRow : class, ISpecRow<TKey>
{
    // PERF: not of the row's type, which would create ten more types for each table.
    readonly Dictionary<TKey, object> _dict;

    public InnerData(List<TRow>? rows)
    {
        All = rows ?? throw new InvalidDataException($"The game data lacks the table {typeof(TRow).Name}.");
        _dict = new Dictionary<TKey, object>(rows.Count);
        foreach (var row in rows)
        {
            if (row is null) throw new InvalidDataException($"{typeof(TRow).Name} holds an empty row.");
            if (row.Key is not { } key) throw new InvalidDataException($"{typeof(TRow).Name} holds a row without a key.");
            if (!_dict.TryAdd(key, row)) throw new InvalidDataException($"{typeof(TRow).Name} holds two rows with the key {key}.");
        }
    }

    public IReadOnlyList<TRow> All { get; }

    ConcurrentDictionary<Delegate, object> IQueryCache.Results { get; } = new(concurrencyLevel: 1, capacity: 1, ReferenceEqualityComparer.Instance);

    public TRow? this[TKey? key] => Get(key);

    public TRow? Get(TKey? key)
    {
        if (key is null || EqualityComparer<TKey>.Default.Equals(key, default))
            throw new ArgumentException($"잘못된 {typeof(TRow).Name} id : default 값 참조",
                new KeyNotFoundException($"{typeof(TRow).Name} was asked for the row 0. The column or field that should name the row is not set."));
        return Unsafe.As<TRow?>(_dict.GetValueOrDefault(key));
    }
}

/// <summary>Caches results computed from a table, keyed by the function that computed them. Client and server may use the same tables at once.</summary>
interface IQueryCache
{
    ConcurrentDictionary<Delegate, object> Results { get; }
}
