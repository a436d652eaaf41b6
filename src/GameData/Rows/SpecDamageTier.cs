using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

/// <summary>A tier of a timed fight, reached by total damage. Consecutive tiers have consecutive ids.</summary>
public abstract class SpecDamageTier : SpecRow
{
    public long total_damage;
    public long total_damage_inflation;
    public long atk_power;
    public long atk_power_inflation;

    public double TotalDamage => BigNumber.Of(total_damage, total_damage_inflation);
    public double TotalAtkPower => BigNumber.Of(atk_power, atk_power_inflation);
}
