using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Shows the unit on the same object on the minimap, after <see cref="PopupMiniMap.AddTracker"/>.</summary>
public sealed class MiniMapTracker : Component
{
    UnitBase? _unit;
    SceneObject? _root;

    public MiniMapMarker? Marker { get; private set; }
    public eUnitType UnitType => _unit?.UnitType ?? eUnitType.NONE;

    /// <summary>True while it has a marker.</summary>
    public bool Initialized => Marker is not null;

    static Pool Pool => Pools.Of(ePoolType.UI.ToEnumString());

    public void Init(SceneObject root)
    {
        _root = root;
        SetMarker();
    }

    /// <summary>Takes a marker from the pool if there is none, and puts it beneath the others.</summary>
    public void SetMarker()
    {
        if (_root is not { } root) return;

        Marker ??= Pool.Spawn<MiniMapMarker>(ePoolUIType.MiniMapMarker.ToEnumString(), root);
        Marker.Object.SetParent(root, keepsWorldTransform: false);
        Marker.Object.SetFirst();
        Marker.Init(UnitType);
    }

    public void Disable()
    {
        if (Marker != null) Pool.Return(Marker.Object);
        Marker = null;
    }

    public Vector2 GetUnitPosXZ() => new(Object.WorldPosition.X, Object.WorldPosition.Z);

    /// <summary>Also hides the marker while the unit is dead.</summary>
    public bool IsDead()
    {
        bool isDead = _unit is not { Death: false };
        Marker?.Object.SetActive(!isDead);
        return isDead;
    }

    protected override void Created() => _unit = Get<UnitBase>();
}
