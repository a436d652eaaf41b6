using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Lets the unit beside it be seen on the minimap, once it has been added there.</summary>
public sealed class MiniMapTracker : Component
{
    UnitBase? _unit;

    public MiniMapMarker? Marker { get; private set; }
    public eUnitType UnitType => _unit?.UnitType ?? eUnitType.NONE;

    /// <summary>It has a marker in the window.</summary>
    public bool Initialized => Marker is not null;

    static Pool Pool => Pools.Of(ePoolType.UI.ToEnumString());

    public void Init(SceneObject root)
    {
        Marker ??= Pool.Spawn<MiniMapMarker>(ePoolUIType.MiniMapMarker.ToEnumString(), root);
        Marker.Object.SetParent(root, keepsWorldPlace: false);
        Marker.Object.SetFirst();
        Marker.Init(UnitType);
    }

    public void Disable()
    {
        if (Marker != null) Pool.Return(Marker.Object);
        Marker = null;
    }

    public Vector2 GetUnitPosXZ() => new(Object.WorldPosition.X, Object.WorldPosition.Z);

    /// <summary>Also hides the marker of the dead.</summary>
    public bool IsDead()
    {
        bool isDead = _unit is not { Death: false };
        Marker?.Object.SetActive(!isDead);
        return isDead;
    }

    protected override void Created() => _unit = Get<UnitBase>();
}
