namespace Thornvale.Game.Battle.Units;

/// <summary>
/// A component on a unit's object. The unit initialises its modules in the order in which they were added, and indexes each by all its
/// base classes, so a unit can have only one module of a kind.
/// </summary>
public abstract class UnitModuleBase : Component
{
    public UnitBase unit { get; private protected set; } = null!;

    /// <summary>Every module sets it at the end of its <c>Init</c>.</summary>
    public bool InitComplete { get; protected set; }

    public virtual void Init(UnitBase unit)
    {
        this.unit = unit;
        InitComplete = false;
    }

    public virtual void Clear() => InitComplete = false;
}
