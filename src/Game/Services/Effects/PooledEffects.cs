namespace Thornvale.Game.Services;

/// <summary>How long an effect may stay when the scene clears up.</summary>
public enum eFXLayerLevel
{
    /// <summary>Of one wave or moment.</summary>
    SHALLOW = 1,

    /// <summary>Outlives a wave, such as a stage's title.</summary>
    DEEP = 2,
}

/// <param name="Life">The spawn number: the pool may have given the object to someone else since.</param>
/// <param name="Due">When it goes back by itself, in game time.</param>
public readonly record struct FXRun(SceneObject Fx, int Life, eFXLayerLevel LayerLevel, double Due = double.PositiveInfinity);

/// <summary>The effects of one pool that are to be seen now, and when each goes back.</summary>
sealed class PooledEffects(Pool pool)
{
    readonly List<SceneObject> due = [];

    public Dictionary<int, FXRun> Running { get; } = [];

    /// <param name="removeTime">Seconds of game time; -1 for one that stays until somebody takes it away.</param>
    public SceneObject Spawn(string name, float removeTime, eFXLayerLevel layerLevel, SceneObject? parent = null)
    {
        var fx = pool.Spawn(name, parent);
        Running[fx.Id] = new FXRun(fx, fx.SpawnNumber, layerLevel, DueIn(removeTime));
        return fx;
    }

    /// <summary>Nothing for an effect that is not running. A delay takes the place of the one before; -1 acts at once.</summary>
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
