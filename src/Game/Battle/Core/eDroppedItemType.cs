/*
 * Selects the kind of drop; CreateDroppedItemForUI passes UI for its icons.
 */
namespace Thornvale.Game.Battle.Core;

public enum eDroppedItemType
{
    INGAME = 0,
    UI = 1,
}
