namespace Thornvale.Game.Services;

/// <summary>The effects of the interface: speech bubbles, flying icons, rewards.</summary>
public sealed class UIFxManager : GameObjectSingleton<UIFxManager>
{
    PooledEffects Effects => field ??= new PooledEffects(Pools.Of(ePoolType.UI.ToEnumString()));

    /// <summary>Carries what is drawn within the interface.</summary>
    public SceneObject? RootCanvas { get; set; }

    /// <summary>Carries what is drawn outside of it.</summary>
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

    protected override void Update() => Effects.ReturnDue();
}
