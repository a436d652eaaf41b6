/*
 * Serves samples by recipe, compared by reference, so ids that share one Recipe object share its
 * samples. PrepareAll renders the effects in the background, and TryTake merely looks them up. A
 * tune is started by its first TryTake, which returns null, and later calls poll the same task.
 * TryTake reorders a plain list, so its calls must not overlap.
 */
using System.Collections.Concurrent;
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>Finds sounds by their id and makes them: effects all in advance, tunes when they are wanted.</summary>
sealed class SoundShelf(Func<ContentFolder> content)
{
    /// <summary>A tune takes some ten megabytes, so only the last ones are kept.</summary>
    const int Tunes = 3;

    readonly Lazy<IReadOnlyDictionary<string, SoundItem>> items = new(() =>
    {
        var reader = new SoundReader();
        var folder = content();
        reader.Read([.. folder.List("sounds", ".sound").Select(file => (folder.PathOf(file), folder.ReadText(file)))]);
        return reader.Items;
    });

    readonly ConcurrentDictionary<Recipe, short[]> effects = new();
    readonly List<(Recipe Recipe, Task<short[]> Making)> tunes = [];

    public IEnumerable<string> Ids => items.Value.Keys;

    public SoundItem? Find(string id) => items.Value.GetValueOrDefault(id);

    public void PrepareAll() => Task.Run(() =>
    {
        foreach (var item in items.Value.Values)
            if (!item.Loops && !effects.ContainsKey(item.Recipe)) Make(item);
    });

    /// <summary>Null while it is still being made.</summary>
    public short[]? TryTake(SoundItem item)
    {
        if (!item.Loops) return effects.GetValueOrDefault(item.Recipe);

        int index = tunes.FindIndex(tune => tune.Recipe == item.Recipe);
        if (index < 0)
        {
            if (tunes.Count >= Tunes) tunes.RemoveAt(0);
            tunes.Add((item.Recipe, Task.Run(item.Recipe.Play)));
            return null;
        }
        var tune = tunes[index];
        // Moving the tune to the end keeps the list ordered by last request, so RemoveAt(0) drops
        // the one unused for longest.
        tunes.RemoveAt(index);
        tunes.Add(tune);
        return tune.Making.IsCompletedSuccessfully ? tune.Making.GetAwaiter().GetResult() : null;
    }

    void Make(SoundItem item)
    {
        // An exception is caught for each item, so that one bad recipe doesn't end the loop in
        // PrepareAll; TryTake then keeps returning null for it.
        try
        {
            effects[item.Recipe] = item.Recipe.Play();
        }
        catch (Exception error)
        {
            Log.Error($"Sound {item.Id}", error);
        }
    }
}
