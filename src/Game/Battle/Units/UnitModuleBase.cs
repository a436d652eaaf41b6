namespace Thornvale.Game.Battle.Units;

/// <summary>
/// A part of a unit, on the unit's own object. The unit wires its modules in the order in which they were added; others find them by
/// any of their classes, so a unit may carry one of each.
/// </summary>
public abstract class UnitModuleBase : Component
{
    public UnitBase unit { get; private protected set; } = null!;

    /// <summary>Every module ends its set-up with it.</summary>
    public bool InitComplete { get; protected set; }

    public virtual void Init(UnitBase unit)
    {
        this.unit = unit;
        InitComplete = false;
    }

    public virtual void Clear() => InitComplete = false;
}
