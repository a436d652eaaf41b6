using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <content>What sets a mode apart. Shared code asks here and never for the mode itself.</content>
public partial class BattleController
{
    /// <summary>The hero wears the loadout of the dungeon stage. Read before <see cref="Init"/>.</summary>
    public virtual bool UsesPresets => false;

    /// <summary>It tells a story between the fights: it directs the camera, and an army speaks together.</summary>
    public virtual bool IsStory => false;

    /// <summary>The player may steer the hero.</summary>
    public virtual bool HasStick => true;

    /// <summary>Bosses show their health at the top of the screen.</summary>
    public virtual bool HasBossBar => false;

    /// <summary>Skills are always used automatically.</summary>
    public virtual bool ForcesAuto => false;

    /// <summary>The guardian is always called automatically.</summary>
    public virtual bool ForcesAutoGuardian => false;

    /// <summary>The hero may use all his skills, also those that the player has not unlocked.</summary>
    public virtual bool OpensAllSkills => false;

    /// <summary>The hero wears a loadout that belongs to the battle and not to the player. Read before <see cref="Init"/>.</summary>
    public virtual bool HasFixedLoadout => false;

    /// <summary>Health bars and damage numbers are shown.</summary>
    public virtual bool ShowsHealth => true;

    /// <summary>The boss bar also tells the health in numbers.</summary>
    public virtual bool ShowsBossPoints => true;

    /// <summary>The hero makes remarks of his own accord, also when he summons the guardian.</summary>
    public virtual bool HasRemarks => true;

    /// <summary>The hero calls out his special skills.</summary>
    public virtual bool HasSkillCalls => true;

    /// <summary>The guardian can be summoned.</summary>
    public virtual bool HasGuardian => false;

    /// <summary>The points in the guardian's gauge at the start; null to go on with those of the main stage.</summary>
    public virtual int? GuardianStart => null;

    /// <summary>A summon may tilt the camera.</summary>
    public virtual bool TiltsForGuardian => false;

    /// <summary>The element whose costumes earn a bonus; null for none.</summary>
    public virtual int? CostumeElement => null;

    /// <summary>The element whose guardians earn a bonus; null for none.</summary>
    public virtual int? GuardianElement => null;

    /// <summary>The elements to which a raid's boss is weak, and those that it resists.</summary>
    public virtual (int Weak, int Strong)? BossElements => null;

    /// <summary>The maximum health of a unit whose stats do not count; else null.</summary>
    public virtual double? FixedMaxHpOf(UnitBase unit) => null;

    /// <summary>What any hit takes from a unit, however strong it is; null for the computed damage.</summary>
    public virtual double? FixedDamageTo(UnitBase unit) => null;

    /// <summary>How much farther away than usual the camera stands.</summary>
    /// <param name="center">What it looks at.</param>
    /// <param name="isHero">It looks at nobody but the hero.</param>
    public virtual float CameraDepth(Vector3 center, bool isHero) => 0;

    /// <summary>How far the camera looks ahead of the hero.</summary>
    /// <param name="lead">The way toward his target.</param>
    public virtual Vector3 CameraLead(Vector3 lead) => lead;

    /// <summary>Pays for a kill.</summary>
    /// <param name="isByHeroSide">Killed by the hero or an ally, and not by a script.</param>
    public virtual void PayKill(Enemy enemy, bool isByHeroSide) { }
}
