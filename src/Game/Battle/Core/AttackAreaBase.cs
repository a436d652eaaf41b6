using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>Goes along with something that flies, and tells its owner which enemies it touches. It lies on an object of its own.</summary>
public abstract class AttackAreaBase : Component
{
    readonly List<UnitBase> _listHitHistory = [];

    /// <summary>The owner's answer to a touch.</summary>
    public Action<UnitBase>? HitTarget { get; set; }

    protected eAttackAreaType type { get; private set; }
    protected UnitBase unit { get; private set; } = null!;

    /// <summary>Searches only while it is on.</summary>
    protected bool triggerOn { get; private set; } = true;

    /// <param name="unit">The attacker: his enemies are looked for.</param>
    public virtual void Init(UnitBase unit, eAttackAreaType type, float radius)
    {
        this.unit = unit;
        this.type = type;
        triggerOn = true;
        _listHitHistory.Clear();
    }

    public virtual void SetTrigger(bool isActive) => triggerOn = isActive;

    protected override void Disabled() => triggerOn = false;

    /// <summary>SINGLE is satisfied with its first touch, MULTI wants each enemy once.</summary>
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
