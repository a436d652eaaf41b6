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

/// <summary>Touches bodies; the whole way of a frame counts, so nothing is too fast for it.</summary>
public sealed class AttackAreaColl : AttackAreaBase
{
    public override void Init(UnitBase unit, eAttackAreaType type, float radius)
    {
        base.Init(unit, type, radius);
        // Off and on, so that it forgets where it was before the shot.
        Object.SetActive(false);
        var sphere = Object.GetOrAdd<SphereTrigger>();
        sphere.LooksFor = BattleLayers.HitArea;
        sphere.Radius = radius;
        Object.SetActive(true);
    }

    public override void SetTrigger(bool isActive) => Object.SetActive(isActive);

    protected override void TriggerEntered(Body other)
    {
        if (other.Object.GetInParents<UnitBase>() is { Death: false } target && AreEnemies(unit.UnitType, target.UnitType)) Hit(target);
    }

    static bool AreEnemies(eUnitType a, eUnitType b) => a switch
    {
        eUnitType.HERO or eUnitType.ALLY => b is eUnitType.ENEMY or eUnitType.BOSS,
        eUnitType.ENEMY or eUnitType.BOSS => b is eUnitType.HERO or eUnitType.ALLY,
        _ => false,
    };
}

/// <summary>Searches a circle of the ground in each frame.</summary>
public sealed class AttackAreaRange : AttackAreaBase
{
    float radius;

    public override void Init(UnitBase unit, eAttackAreaType type, float radius)
    {
        base.Init(unit, type, radius);
        this.radius = radius;
    }

    protected override void Update()
    {
        if (!triggerOn) return;
        using var targets = BattleUnitFinder.FindRangeTargets(unit, Object.WorldPosition with { Y = 0 }, radius);
        foreach (var target in targets)
        {
            if (target == null || target.Death) return;
            Hit(target);
        }
    }
}
