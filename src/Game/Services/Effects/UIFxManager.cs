namespace Thornvale.Game.Services;

/// <summary>Spawns and despawns pooled interface effects: speech bubbles, flying icons, rewards.</summary>
public sealed class UIFxManager : GameObjectSingleton<UIFxManager>
{
    PooledEffects Effects => field ??= new PooledEffects(Pools.Of(ePoolType.UI.ToEnumString()));

    /// <summary>The parent of effects drawn in the canvas.</summary>
    public SceneObject? RootCanvas { get; set; }

    /// <summary>The parent of effects drawn outside the canvas.</summary>
    public SceneObject? RootNotCanvas { get; set; }

    static UIFxManager Here => Instance ?? throw new InvalidOperationException("There is no UIFxManager in the scene; ServiceRoot makes one.");

    public static SceneObject PoolSpawnFx(ePoolUIType type, float removeTime = -1, bool isBatchInCanvas = false, eFXLayerLevel layerLevel = eFXLayerLevel.SHALLOW) =>
        PoolSpawnFx(type.ToEnumString(), removeTime, isBatchInCanvas, layerLevel);

    /// <inheritdoc cref="PooledEffects.Spawn"/>
    public static SceneObject PoolSpawnFx(string name, float removeTime = -1, bool isBatchInCanvas = false, eFXLayerLevel layerLevel = eFXLayerLevel.SHALLOW) =>
        Here.Effects.Spawn(name, removeTime, layerLevel, isBatchInCanvas ? Here.RootCanvas : Here.RootNotCanvas);

    /// <inheritdoc cref="PooledEffects.Despawn"/>
    public static void Despawn(SceneObject? fx, float delay = -1) => Instance?.Effects.Despawn(fx, delay);

    /// <inheritdoc cref="FXManager.Flush"/>
    public static void Flush(eFXLayerLevel layerLevel) => Instance?.Effects.Flush(layerLevel);

    /// <inheritdoc cref="PooledEffects.Add"/>
    public static void AddToList(FXRun fxRun) => Here.Effects.Add(fxRun);

    /// <inheritdoc cref="PooledEffects.Remove"/>
    public static void RemoveFromList(FXRun fxRun) => Here.Effects.Remove(fxRun);

    protected override void Update() => Effects.ReturnDue();
}
