/*
 * Distinguishes three states, with NONE as the enum's default value.
 */
namespace Thornvale.Game.Systems.Raid;

public enum eBossRaidAttributeBonusState
{
    NONE = 0,
    GOOD = 1,
    BAD = 2,
}
