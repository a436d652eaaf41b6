using Google.Protobuf.Collections;
using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>A record with one entry per row of a table, whether or not the player owns it.</summary>
public abstract class EntryCollection<T> where T : class, IEntry
{
    OrderedDictionary<int, T> dicItems = [];

    /// <summary>By id, in stored order. An entry that the tables no longer know stays stored but is not listed.</summary>
    [JsonIgnore] public IReadOnlyDictionary<int, T> DicItems => dicItems;

    /// <summary>The same entries, enumerable without allocation.</summary>
    [JsonIgnore] public OrderedDictionary<int, T>.ValueCollection All => dicItems.Values;

    private protected abstract RepeatedField<T> Entries { get; }
    private protected abstract IEnumerable<int> KnownIds { get; }

    /// <summary>Whether the stored entries are ordered by id; otherwise new ones are appended in table order.</summary>
    private protected virtual bool IsSorted => true;

    /// <summary>Adds entries for new table rows and removes duplicates.</summary>
    public virtual void InitInventory()
    {
        var known = KnownIds.ToHashSet();
        foreach (int id in known.Except(Entries.Select(static entry => entry.Id)).ToList()) Entries.Add(NewEntry(id));
        if (IsSorted) Entries.SortBy(static entry => entry.Id);

        dicItems = [];
        Entries.Set(Entries.Where(entry => !known.Contains(entry.Id) || dicItems.TryAdd(entry.Id, entry)));
    }

    private protected abstract T NewEntry(int id);

    /// <summary>Returns null for an unknown id, including 0.</summary>
    private protected T? Find(int id) => dicItems.GetValueOrDefault(id);
}
