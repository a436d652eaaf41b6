namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonBossRaid
{
    public int id;
    public int difficulty;
    public int phase;
    public long total_damage;
    public long total_damage_inflation;
    public long atk_power;
    public long atk_power_inflation;
}
