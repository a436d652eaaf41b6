/*
 * Numbers the summon views; inside TabContentSummon, its nested enum of the same name takes
 * precedence.
 */
namespace Thornvale.Game.Ui.Summon;

public enum eSummonViewType
{
    NONE = -1,
    SPECIAL = 0,
    EQUIPMENT = 1,
    PET = 2,
    MONSTER_CARD = 3,
    COSTUME = 4,
    RING = 5,
}
