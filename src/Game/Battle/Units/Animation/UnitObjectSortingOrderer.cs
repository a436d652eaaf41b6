/*
 * Derives one drawing order from the object's world Z and gives it to whichever visuals are set.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Units;

/// <summary>Sets the sorting order from the object's depth.</summary>
[PublicAPI]
public sealed class UnitObjectSortingOrderer : Component
{
    public Visual? mesh;
    public Visual? sprite;
    public bool updateEveryFrame;

    public void UpdateOrder()
    {
        int order = Facing.OrderOf(Object.WorldPosition.Z);
        if (mesh is not null) mesh.Order = order;
        if (sprite is not null) sprite.Order = order;
    }

    protected override void Enabled() => UpdateOrder();

    protected override void LateUpdate()
    {
        // Without the flag, a moving object keeps its old order until it is enabled again or
        // UpdateOrder is called.
        if (updateEveryFrame) UpdateOrder();
    }
}
