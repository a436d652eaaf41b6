namespace Thornvale.Game.Services;

/// <summary>Decides which flush removes an effect.</summary>
public enum eFXLayerLevel
{
    /// <summary>Belongs to one wave or moment.</summary>
    SHALLOW = 1,

    /// <summary>Outlives a wave, such as a stage's title.</summary>
    DEEP = 2,
}

/// <param name="Life">The spawn number, which tells whether the object has been reused since.</param>
/// <param name="Due">The game time at which it despawns.</param>
public readonly record struct FXRun(SceneObject Fx, int Life, eFXLayerLevel LayerLevel, double Due = double.PositiveInfinity);

/// <summary>Tracks the live effects of one pool and despawns them when due.</summary>
sealed class PooledEffects(Pool pool)
{
    readonly List<SceneObject> due = [];

    public Dictionary<int, FXRun> Running { get; } = [];

    /// <param name="removeTime">Seconds of game time; -1 keeps the effect until it is despawned or flushed.</param>
    public SceneObject Spawn(string name, float removeTime, eFXLayerLevel layerLevel, SceneObject? parent = null)
    {
        var fx = pool.Spawn(name, parent);
        Add(new FXRun(fx, fx.SpawnNumber, layerLevel, DueIn(removeTime)));
        return fx;
    }

    /// <summary>An existing record of the same spawn stays; one of an earlier spawn is replaced.</summary>
    public void Add(in FXRun run)
    {
        if (!Running.TryGetValue(run.Fx.Id, out var known) || known.Life != run.Life) Running[run.Fx.Id] = run;
    }

    /// <summary>Stops tracking the effect without returning it to the pool.</summary>
    public void Remove(in FXRun run) => Running.Remove(run.Fx.Id);

    /// <summary>Ignores untracked effects. A delay replaces the previous one; -1 despawns at once.</summary>
    public void Despawn(SceneObject? fx, float delay)
    {
        if (fx is null || !Running.TryGetValue(fx.Id, out var run)) return;
        if (delay > -1)
        {
            Running[fx.Id] = run with { Due = DueIn(delay) };
            return;
        }
        Running.Remove(fx.Id);
        if (IsSameLife(run)) pool.Return(fx);
    }

    public void Flush(eFXLayerLevel layerLevel)
    {
        foreach (var run in Running.Values.ToArray())
            if (run.LayerLevel <= layerLevel) Despawn(run.Fx, -1);
    }

    public void ReturnDue()
    {
        if (Time.Scale <= 0) return;
        foreach (var run in Running.Values)
            if (run.Due <= Time.Total || !IsSameLife(run)) due.Add(run.Fx);
        foreach (var fx in due) Despawn(fx, -1);
        due.Clear();
    }

    bool IsSameLife(in FXRun run) => run.Fx.SpawnNumber == run.Life && pool.IsWorking(run.Fx);

    static double DueIn(float delay) => delay > -1 ? Time.Total + delay : double.PositiveInfinity;
}
