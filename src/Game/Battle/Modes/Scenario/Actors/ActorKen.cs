/*
 * Puts the right weapon view on the hero's figure each time the actor is enabled, before the base
 * class starts the rest motion.
 */
namespace Thornvale.Game.Battle.Modes;

/// <summary>The hero as an actor, wearing the costume equipped for the weapon shown.</summary>
public sealed class ActorKen : ActorBase
{
    public enum eActorKenSkinType { NO_WEAPON = 0, COPY_HERO = 1, RAPIER = 2, HAMMER = 3, GATLING = 4, SPEAR = 5, CROSSBOW = 6, SHAN = 7 }

    public eActorKenSkinType SkinType { get; set; } = eActorKenSkinType.COPY_HERO;

    protected override void Enabled()
    {
        // The remaining skin names are parsed as eWeaponType names, so a new one without a
        // namesake there makes Enum.Parse throw.
        Anim.SetUnitView(SkinType switch
        {
            eActorKenSkinType.NO_WEAPON => eWeaponType.NONE,
            eActorKenSkinType.COPY_HERO => PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE,
            _ => Enum.Parse<eWeaponType>(SkinType.ToEnumString()),
        });
        base.Enabled();
    }
}
