namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonAttribute
{
    public int id;
    public long total_damage;
    public long total_damage_inflation;
    public long atk_power;
    public long atk_power_inflation;
    public long reward_count;
    public long fragment_count;
}
