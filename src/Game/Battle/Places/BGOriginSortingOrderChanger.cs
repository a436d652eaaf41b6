using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Places;

/// <summary>Adds an offset to the sorting order of all its descendants, once.</summary>
[PublicAPI]
public sealed class BGOriginSortingOrderChanger : Component
{
    bool _isChanged;

    public int adder { get; set; }

    public void SetOrder()
    {
        if (_isChanged) return;
        _isChanged = true;
        foreach (var visual in Object.GetAllBelow<Visual>(includeInactive: true)) visual.Order += adder;
    }
}
