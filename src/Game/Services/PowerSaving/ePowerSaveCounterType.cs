/*
 * Numbers nine kinds of counter from 0 to 8, without gaps.
 */
namespace Thornvale.Game.Services;

public enum ePowerSaveCounterType
{
    KILL = 0,
    EXP = 1,
    GEM = 2,
    GOLD = 3,
    ELIXIR_FIRE = 4,
    ELIXIR_ICE = 5,
    ELIXIR_LIGHTNING = 6,
    SMELT_STONE = 7,
    DREAM_GOLD = 8,
}
