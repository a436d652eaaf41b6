/*
 * Names the conditions for entering a stage; the default is STAGE_CLEAR, not NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eStageEnterConditionType
{
    NONE = -1,
    STAGE_CLEAR = 0,
    ORB_TIER_MAX_LEVEL = 1,
}
