using Google.Protobuf.Collections;
using Newtonsoft.Json;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>A record with an entry for each row of a table of the game data, whether the player has got anything there or not.</summary>
public abstract class EntryCollection<T> where T : class, IEntry
{
    OrderedDictionary<int, T> dicItems = [];

    /// <summary>By id, in the stored order. An entry that the game data don't know (any more) stays stored, but isn't here.</summary>
    [JsonIgnore] public IReadOnlyDictionary<int, T> DicItems => dicItems;

    /// <summary>The same entries, for loops that must leave no garbage.</summary>
    [JsonIgnore] public OrderedDictionary<int, T>.ValueCollection All => dicItems.Values;

    private protected abstract RepeatedField<T> Entries { get; }
    private protected abstract IEnumerable<int> KnownIds { get; }

    private protected abstract T NewEntry(int id);

    /// <summary>None for an id without an entry, 0 among them.</summary>
    private protected T? Find(int id) => dicItems.GetValueOrDefault(id);

    /// <summary>Adds what the game data have gained, and leaves one entry of each.</summary>
    private protected void InitInventory(bool isSorted = true)
    {
        var known = KnownIds.ToHashSet();
        foreach (int id in known.Except(Entries.Select(static entry => entry.Id)).ToList()) Entries.Add(NewEntry(id));
        if (isSorted) Entries.SortBy(static entry => entry.Id);

        dicItems = [];
        Entries.Set(Entries.Where(entry => !known.Contains(entry.Id) || dicItems.TryAdd(entry.Id, entry)));
    }
}
