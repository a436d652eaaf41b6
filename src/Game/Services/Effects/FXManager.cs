namespace Thornvale.Game.Services;

/// <summary>Spawns and despawns pooled battle effects. Callers position them; they stay under the pool's node.</summary>
public sealed class FXManager : GameObjectSingleton<FXManager>
{
    PooledEffects Effects => field ??= new PooledEffects(GetPool());

    static FXManager Here => Instance ?? throw new InvalidOperationException("There is no FXManager in the scene; ServiceRoot makes one.");

    public static SceneObject PoolTransform => GetPool().Node;

    public static Pool GetPool() => Pools.Of(ePoolType.FX.ToEnumString());

    /// <summary>The running effects by their object's id.</summary>
    public static IReadOnlyDictionary<int, FXRun> GetDic() => Here.Effects.Running;

    public static SceneObject PoolSpawnFx(ePoolFXType type, float removeTime = -1, eFXLayerLevel layerLevel = eFXLayerLevel.SHALLOW) =>
        PoolSpawnFx(type.ToEnumString(), removeTime, layerLevel);

    /// <inheritdoc cref="PooledEffects.Spawn"/>
    public static SceneObject PoolSpawnFx(string name, float removeTime = -1, eFXLayerLevel layerLevel = eFXLayerLevel.SHALLOW) =>
        Here.Effects.Spawn(name, removeTime, layerLevel);

    /// <inheritdoc cref="PooledEffects.Despawn"/>
    public static void Despawn(SceneObject? fx, float delay = -1) => Instance?.Effects.Despawn(fx, delay);

    /// <summary>Despawns all effects up to this layer; DEEP despawns every effect.</summary>
    public static void Flush(eFXLayerLevel layerLevel) => Instance?.Effects.Flush(layerLevel);

    /// <inheritdoc cref="PooledEffects.Add"/>
    public static void AddToList(FXRun fxRun) => Here.Effects.Add(fxRun);

    /// <inheritdoc cref="PooledEffects.Remove"/>
    public static void RemoveFromList(FXRun fxRun) => Here.Effects.Remove(fxRun);

    protected override void OnAttached() => GetPool().AddTemplates(Loop.Current.Effects.Make);

    protected override void Update() => Effects.ReturnDue();
}
