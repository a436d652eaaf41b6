using System.Collections.Concurrent;
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>Finds sounds by id and holds the samples of all effects and of the most recently used loops.</summary>
sealed class SoundLibrary(Func<ContentFolder> content)
{
    /// <summary>A tune takes about ten megabytes. A stage uses four loops, and a screen may add one.</summary>
    const int MostLoops = 5;

    readonly Lazy<IReadOnlyDictionary<string, SoundItem>> items = new(() =>
    {
        var reader = new SoundReader();
        var folder = content();
        reader.Read([.. folder.List("sounds", ".sound").Select(file => (folder.PathOf(file), folder.ReadText(file)))]);
        return reader.Items;
    });

    readonly ConcurrentDictionary<Recipe, short[]> effects = new();
    readonly List<(Recipe Recipe, Task<short[]?> Making)> loops = [];
    SoundCache cache = new(null);

    public IEnumerable<string> Ids => items.Value.Keys;

    public SoundItem? Find(string id) => items.Value.GetValueOrDefault(id);

    /// <summary>Uses one thread and leaves the others to the art. Loops are only written to the cache.</summary>
    public Task PrepareAll(IFileStore? files)
    {
        cache = new SoundCache(files);
        return Task.Factory.StartNew(() => Guard.Run(Prepare), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Returns null while the sound is being synthesised.</summary>
    public short[]? TryTake(SoundItem item)
    {
        if (!item.Loops) return effects.GetValueOrDefault(item.Recipe);
        var making = Fetch(item.Recipe);
        return making.IsCompletedSuccessfully ? making.GetAwaiter().GetResult() : null;
    }

    void Prepare()
    {
        var recipes = items.Value.Values.Select(item => item.Recipe).Distinct().OrderBy(recipe => recipe.Seconds).ToList();
        foreach (var recipe in recipes)
        {
            if (recipe.Loop > 0) cache.Prepare(recipe);
            else if (Make(recipe) is { } samples) effects[recipe] = samples;
        }
    }

    Task<short[]?> Fetch(Recipe recipe)
    {
        int index = loops.FindIndex(loop => loop.Recipe == recipe);
        var making = index >= 0 ? loops[index].Making : Task.Run(() => Make(recipe));
        if (index >= 0 || loops.Count >= MostLoops) loops.RemoveAt(Math.Max(0, index));
        loops.Add((recipe, making));
        return making;
    }

    short[]? Make(Recipe recipe)
    {
        try
        {
            return cache.Get(recipe);
        }
        catch (Exception error)
        {
            Log.Error($"Sound {recipe.Name}", error);
            return null;
        }
    }
}
