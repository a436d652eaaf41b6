/*
 * Names the tab indexes that TabContentGrowth casts to its sub-views.
 */
namespace Thornvale.Game.Ui.Training;

public enum eGrowthViewType
{
    NONE = -1,
    TRAIN = 0,
    TRAIT = 1,
    SKILL = 2,
    PET = 3,
    FOX_ORB = 4,
    TEST3 = 5,
}
