/*
 * Answers the battle code's questions about rules from two flags that Init sets together.
 * IsPrologueSetting ends with LiftFixedSetup, before the cut scenes, while Clear also resets
 * IsPrologueArgerScene, so the fight against Arger has real health and damage.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Modes;

/// <content>What sets the prologue apart. Most of it holds only in the opening battles.</content>
public sealed partial class ScenarioBattleControllerPrologue
{
    const double EnemyHp = 1, MageHp = 30, Damage = 1.01;

    /// <summary>The share of his health that the mage keeps.</summary>
    const double MageRest = .2;

    public override bool ForcesAuto => IsPrologueArgerScene;
    public override bool OpensAllSkills => IsPrologueArgerScene;
    public override bool ShowsBossPoints => !IsPrologueArgerScene;

    public override bool HasGuardian => IsPrologueSetting;
    public override bool ForcesAutoGuardian => IsPrologueSetting;
    public override bool HasFixedLoadout => IsPrologueSetting;
    public override bool ShowsHealth => !IsPrologueSetting;
    public override bool HasRemarks => !IsPrologueSetting;

    public override double? FixedMaxHpOf(UnitBase unit) => !IsPrologueSetting ? null : unit.UnitType switch
    {
        eUnitType.ENEMY => EnemyHp,
        eUnitType.BOSS => MageHp,
        _ => null,
    };

    /// <summary>
    /// One hit of 1.01 exceeds an enemy's 1 health. The mage's limit is .2 * 30 = 6: after 24 such
    /// hits he has 5.76 left, and further hits do 0.
    /// </summary>
    public override double? FixedDamageTo(UnitBase unit) => !IsPrologueSetting ? null : unit.UnitType switch
    {
        eUnitType.HERO => 0,
        eUnitType.BOSS when unit.StatModule.Parameter.Hp < MageRest * MageHp => 0,
        _ => Damage,
    };
}
