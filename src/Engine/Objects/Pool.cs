namespace Thornvale.Engine.Objects;

/// <summary>
/// A pool of objects, spawned by template name. An instance keeps that name; its <see cref="SceneObject.SpawnNumber"/> distinguishes its
/// spawns.
/// </summary>
public sealed class Pool
{
    readonly Dictionary<string, Func<string, SceneObject>> templates = [];
    readonly Dictionary<string, Idle> resting = [];
    readonly Dictionary<int, string> working = [];
    Func<string, SceneObject?>? anyTemplate;

    internal Pool(string name)
    {
        Name = name;
        Node = new SceneObject($"Pool {name}");
    }

    public string Name { get; }

    /// <summary>The parent of idle and newly created instances.</summary>
    public SceneObject Node { get; }

    public int WorkingCount => working.Count;

    public void AddTemplate(string name, Func<string, SceneObject> make) => templates[name] = make;

    /// <summary>Adds a factory for names without a registered template. It returns null for names it does not know.</summary>
    public void AddTemplates(Func<string, SceneObject?> make) => anyTemplate = make;

    public bool Knows(string name) => templates.ContainsKey(name) || resting.ContainsKey(name);

    public SceneObject Spawn(string name, SceneObject? parent = null)
    {
        var instance = Take(name) ?? Make(name);
        instance.SpawnNumber++;
        working[instance.Id] = name;
        instance.SetParent(parent ?? Node, keepsWorldTransform: false);
        instance.Transform = Transform.Identity;
        instance.SetActive(true);
        return instance;
    }

    public T Spawn<T>(string name, SceneObject? parent = null) where T : class =>
        Spawn(name, parent).Get<T>() ?? throw new InvalidOperationException($"Template '{name}' of pool {Name} has no {typeof(T).Name}.");

    /// <summary>Disables the instance and moves it under the pool before the call returns. A second return only logs a line.</summary>
    public void Return(SceneObject instance)
    {
        if (instance.IsGone)
        {
            working.Remove(instance.Id);
            return;
        }
        if (!working.Remove(instance.Id, out string? name))
        {
            Log.Info($"{instance} was returned to pool {Name} twice.");
            return;
        }

        instance.SetActive(false);
        instance.SetParent(Node, keepsWorldTransform: false);
        Resting(name).Push(instance);
    }

    public bool IsWorking(SceneObject instance) => working.ContainsKey(instance.Id);

    /// <summary>Creates instances in advance, so that the first spawn does not allocate.</summary>
    public void Prepare(string name, int count)
    {
        var stack = Resting(name);
        while (stack.Count < count)
        {
            var instance = Make(name);
            instance.SetActive(false);
            stack.Push(instance);
        }
    }

    /// <summary>Destroys the idle instances. The next spawns are created anew.</summary>
    public void Empty()
    {
        foreach (var idle in resting.Values) idle.Destroy();
    }

    /// <summary>Destroys the idle instances of templates that were last used before so many of these calls.</summary>
    internal void ReleaseUnused(int calls)
    {
        foreach (var idle in resting.Values)
            if (++idle.Age > calls) idle.Destroy();
    }

    SceneObject? Take(string name)
    {
        var stack = Resting(name);
        while (stack.TryPop(out var instance))
            if (!instance.IsGone) return instance; // users may destroy what they spawned
        return null;
    }

    SceneObject Make(string name)
    {
        var made = templates.TryGetValue(name, out var make) ? make(name) : anyTemplate?.Invoke(name);
        if (made is null) throw new KeyNotFoundException($"Pool {Name} has no template '{name}'.");
        made.Name = name;
        made.SetParent(Node, keepsWorldTransform: false);
        return made;
    }

    Stack<SceneObject> Resting(string name)
    {
        if (!resting.TryGetValue(name, out var idle)) resting[name] = idle = new Idle();
        idle.Age = 0;
        return idle.Instances;
    }

    /// <summary>The idle instances of a template.</summary>
    sealed class Idle
    {
        public readonly Stack<SceneObject> Instances = [];
        public int Age; // in calls of ReleaseUnused since the last use

        public void Destroy()
        {
            while (Instances.TryPop(out var instance)) instance.DestroyNow();
        }
    }
}

/// <summary>The pools of one loop by name, created on first use.</summary>
public sealed class PoolRegistry
{
    /// <summary>The number of changes of place that idle instances outlast. Most journeys lead back after one.</summary>
    const int PlacesKept = 3;

    readonly Dictionary<string, Pool> pools = [];

    public Pool this[string name]
    {
        get
        {
            if (!pools.TryGetValue(name, out var pool)) pools[name] = pool = new Pool(name);
            return pool;
        }
    }

    /// <summary>Call it at each change of place: what only earlier places have used is destroyed.</summary>
    public void ReleaseUnused()
    {
        foreach (var pool in pools.Values) pool.ReleaseUnused(PlacesKept);
    }
}

public static class Pools
{
    public static Pool Of(string name) => Loop.Current.Pools[name];
}
