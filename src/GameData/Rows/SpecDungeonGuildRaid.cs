/*
 * Adds guild ranking points to a damage tier of the guild raid.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonGuildRaid : SpecDamageTier
{
    public long reward_guild_ranking_point;
}
