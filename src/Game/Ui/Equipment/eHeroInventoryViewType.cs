/*
 * Chooses what an inventory list shows; ALL is zero and so the default.
 */
namespace Thornvale.Game.Ui.Equipment;

public enum eHeroInventoryViewType
{
    ALL = 0,
    POSSESSION = 1,
}
