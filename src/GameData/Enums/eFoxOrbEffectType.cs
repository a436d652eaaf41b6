/*
 * Tells which kind of effect a SpecFoxOrb row carries; unset means NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eFoxOrbEffectType
{
    NONE = 0,
    STAT = 1,
    HERO_EFFECT = 2,
}
