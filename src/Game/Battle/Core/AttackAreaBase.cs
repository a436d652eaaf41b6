using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>The base of a projectile's hit detector, which reports the opponents that it touches. It needs an object of its own.</summary>
public abstract class AttackAreaBase : Component
{
    readonly List<UnitBase> _listHitHistory = [];

    /// <summary>Called for each unit touched.</summary>
    public Action<UnitBase>? HitTarget { get; set; }

    protected eAttackAreaType type { get; private set; }
    protected UnitBase unit { get; private set; } = null!;

    /// <summary>Detects only while it is on.</summary>
    protected bool triggerOn { get; private set; } = true;

    /// <param name="unit">The attacker, whose opponents are detected.</param>
    public virtual void Init(UnitBase unit, eAttackAreaType type, float radius)
    {
        this.unit = unit;
        this.type = type;
        triggerOn = true;
        _listHitHistory.Clear();
    }

    public virtual void SetTrigger(bool isActive) => triggerOn = isActive;

    protected override void Disabled() => triggerOn = false;

    /// <summary>SINGLE reports only its first touch; MULTI reports each unit once.</summary>
    protected void Hit(UnitBase target)
    {
        switch (type)
        {
            case eAttackAreaType.MULTI when !_listHitHistory.Contains(target):
                _listHitHistory.Add(target);
                HitTarget?.Invoke(target);
                break;
            case eAttackAreaType.SINGLE:
                HitTarget?.Invoke(target);
                SetTrigger(false);
                break;
        }
    }
}
