using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonAttribute : SpecRow
{
    public long total_damage;
    public long total_damage_inflation;
    public long atk_power;
    public long atk_power_inflation;
    public long reward_count;
    public long fragment_count;

    public double TotalDamage => BigNumber.Of(total_damage, total_damage_inflation);
    public double TotalAtkPower => BigNumber.Of(atk_power, atk_power_inflation);
}
