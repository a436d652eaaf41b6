/*
 * Identifies who acts in a SpecScenario step; the KEN entries run from 101, the other actors from
 * 201.
 */
namespace Thornvale.GameData.Enums;

public enum eScenarioActor
{
    NONE = 0,
    KEN = 101,
    KEN_ASLEEP = 102,
    KEN_CHAT = 103,
    ARGER = 201,
    PAN = 202,
    ARGER_SUBORDINATE = 203,
    BABY_FOX = 204,
    INITIUM = 205,
    CATAN = 206,
    QWEEN_LOUIS = 207,
    DARK_MAGE = 208,
    PROLOGUE_ENEMY = 209,
    GOLD_MONKEY = 210,
    GEM_CART = 211,
}
