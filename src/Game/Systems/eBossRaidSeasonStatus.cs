/*
 * Names the states of a boss raid season with fixed numbers.
 */
namespace Thornvale.Game.Systems;

public enum eBossRaidSeasonStatus
{
    None = 0,
    Progress = 1,
    Close = 2,
}
