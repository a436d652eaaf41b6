using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>Detects units by trigger contacts. The whole path of a frame is tested, so fast projectiles do not tunnel.</summary>
public sealed class AttackAreaColl : AttackAreaBase
{
    /// <summary>The height of the body that triggers the interactive props below its path.</summary>
    const float Sweep = 3;

    public override void Init(UnitBase unit, eAttackAreaType type, float radius)
    {
        base.Init(unit, type, radius);
        // Reactivating resets the trigger's previous position.
        Object.SetActive(false);
        var sphere = Object.GetOrAdd<SphereTrigger>();
        sphere.LooksFor = BattleLayers.HitArea;
        sphere.Radius = radius;
        var body = Object.GetOrAdd<CapsuleCollider>();
        (body.Layer, body.Radius, body.Height) = (BattleLayers.AttackArea, radius, Sweep);
        Object.SetActive(true);
    }

    public override void SetTrigger(bool isActive) => Object.SetActive(isActive);

    protected override void TriggerEntered(Collider other)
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
