/*
 * Fixes the item ids 1001 to 1016 as one unbroken run, with 0 for none. Each number is written
 * out, so adding or moving a member does not shift the others.
 */
namespace Thornvale.Game.Systems.Items;

/// <summary>Items that represent progress stored elsewhere, for reward lists.</summary>
public enum ePointType
{
    NONE = 0,
    PLAYER_EXP = 1001,
    TRAIT_POINT = 1002,
    MASTERY_POINT_RAPIER = 1003,
    MASTERY_POINT_HAMMER = 1004,
    MASTERY_POINT_GATLINGGUN = 1005,
    MASTERY_POINT_SPEAR = 1006,
    MASTERY_POINT_CROSSBOW = 1007,
    MASTERY_POINT_SHAN = 1008,
    DISPATCH_EXP = 1009,
    DISPATCH_GIFT = 1010,
    SEASON_PASS_POINT = 1011,
    DREAM_PASS_POINT = 1012,
    COSTUME_CHOICE = 1013,
    SUMMER_PASS_POINT = 1014,
    FOX_GRADE_POINT = 1015,
    GUILD_RANKING_POINT = 1016,
}
