/*
 * Selects the kind of figure that ResourceManager.GetSpineData looks up; AnimModelSpine passes
 * HERO.
 */
namespace Thornvale.Game.Battle.Units;

public enum eResourceSpineType
{
    HERO = 0,
    GUARDIAN = 1,
}
