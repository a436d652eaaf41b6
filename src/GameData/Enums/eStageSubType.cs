/*
 * Tells normal, elite and boss stages apart; 0 matches no member.
 */
namespace Thornvale.GameData.Enums;

public enum eStageSubType
{
    NONE = -1,
    NORMAL = 1,
    ELITE = 2,
    BOSS = 3,
}
