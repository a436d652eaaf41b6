/*
 * Forms, together with an order number, the key under which BattleModeAttribute finds a mode's
 * controller.
 */
namespace Thornvale.Game.Battle.Core;

public enum eBattleMode
{
    STAGE = 0,
    SCENARIO = 1,
    GOLD = 2,
    GEM = 3,
    ORB = 4,
    SKILL = 5,
    ATTRIBUTE = 6,
    MONSTER_CARD = 7,
    TRIAL_TOWER = 8,
    NECKLACE = 9,
    MARTIALARTS = 10,
    DREAM = 11,
    GUILDRAID = 12,
    BOSSRAID = 13,
}
