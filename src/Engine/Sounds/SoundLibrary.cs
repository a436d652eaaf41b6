using System.Collections.Concurrent;
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>Finds sounds by id and keeps the clips of all short effects and of the most recently used long sounds.</summary>
sealed class SoundLibrary(Func<ContentFolder> content)
{
    /// <summary>Effects of more seconds than this are loaded when they are first played.</summary>
    const double LongEffect = 1.5;

    /// <summary>
    /// Seconds of long sounds, or one tune: 5 MB where they can't be read from files. A voice keeps the clip that it plays, also when it is no
    /// longer listed here.
    /// </summary>
    const double KeptSeconds = 30;

    readonly Lazy<IReadOnlyDictionary<string, SoundItem>> items = new(() =>
    {
        var reader = new SoundReader();
        var folder = content();
        reader.Read([.. folder.List("sounds", ".sound").Select(file => (folder.PathOf(file), folder.ReadText(file)))]);
        return reader.Items;
    });

    readonly ConcurrentDictionary<Recipe, Clip> effects = new();
    readonly List<(Recipe Recipe, Task<Clip?> Making)> recent = [];
    SoundCache cache = new(null);

    public IEnumerable<string> Ids => items.Value.Keys;

    public SoundItem? Find(string id) => items.Value.GetValueOrDefault(id);

    /// <summary>Uses one thread and leaves the others to the art. Long sounds are only written to the cache.</summary>
    public Task PrepareAll(IFileStore? files)
    {
        cache = new SoundCache(files);
        return Task.Factory.StartNew(() => Guard.Run(Prepare), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Returns null while the sound is being synthesised or loaded.</summary>
    public Clip? TryTake(SoundItem item)
    {
        if (!IsLong(item.Recipe)) return effects.GetValueOrDefault(item.Recipe);
        var making = Fetch(item.Recipe);
        return making.IsCompletedSuccessfully ? making.GetAwaiter().GetResult() : null;
    }

    void Prepare()
    {
        var recipes = items.Value.Values.Select(item => item.Recipe).Distinct().OrderBy(recipe => recipe.Seconds).ToList();
        foreach (var recipe in recipes)
        {
            if (IsLong(recipe)) cache.Prepare(recipe);
            else if (Make(recipe) is { } samples) effects[recipe] = samples;
        }
    }

    static bool IsLong(Recipe recipe) => recipe.Loop > 0 || recipe.Seconds > LongEffect;

    Task<Clip?> Fetch(Recipe recipe)
    {
        int index = recent.Count - 1;
        while (index >= 0 && recent[index].Recipe != recipe) index--;
        var making = index >= 0 ? recent[index].Making : Load(recipe);
        if (index >= 0) recent.RemoveAt(index);
        recent.Add((recipe, making));
        Trim();
        return making;
    }

    Task<Clip?> Load(Recipe recipe) => Task.Run(() => Make(recipe));

    void Trim()
    {
        double seconds = 0;
        foreach (var (recipe, making) in recent)
        {
            // Voices that wait for more than is kept would otherwise restart each other's loads in every frame.
            if (!making.IsCompleted) return;
            seconds += recipe.Seconds;
        }
        for (; seconds > KeptSeconds && recent.Count > 1; recent.RemoveAt(0))
        {
            seconds -= recent[0].Recipe.Seconds;
            recent[0].Making.GetAwaiter().GetResult()?.Release();
        }
    }

    Clip? Make(Recipe recipe)
    {
        try
        {
            return cache.Open(recipe);
        }
        catch (Exception error)
        {
            Log.Error($"Sound {recipe.Name}", error);
            return null;
        }
    }
}
