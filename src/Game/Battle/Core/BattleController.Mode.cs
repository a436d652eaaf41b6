using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <content>What sets a mode apart. Shared code asks here and never for the mode itself.</content>
public partial class BattleController
{
    /// <summary>The hero wears the loadout of the dungeon stage. Read before <see cref="Init"/>.</summary>
    public virtual bool UsesPresets => false;

    /// <summary>The player may steer the hero.</summary>
    public virtual bool HasStick => true;

    /// <summary>Bosses show their health at the top of the screen.</summary>
    public virtual bool HasBossBar => false;

    /// <summary>Skills are always used automatically.</summary>
    public virtual bool ForcesAuto => false;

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
