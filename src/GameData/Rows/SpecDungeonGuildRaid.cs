namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonGuildRaid
{
    public int id;
    public long total_damage;
    public long total_damage_inflation;
    public long atk_power;
    public long atk_power_inflation;
    public long reward_guild_ranking_point;
}
