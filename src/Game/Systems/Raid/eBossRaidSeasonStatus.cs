/*
 * Gates BossRaidSystem's polling on each tick, which does nothing under None.
 */
namespace Thornvale.Game.Systems.Raid;

public enum eBossRaidSeasonStatus
{
    None = 0,
    Progress = 1,
    Close = 2,
}
