/*
 * Chooses between two sorting directions; UP is zero and so the default.
 */
namespace Thornvale.Game.Ui.Equipment;

public enum eHeroInventorySortingType
{
    UP = 0,
    DOWN = 1,
}
