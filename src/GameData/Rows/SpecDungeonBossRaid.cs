/*
 * Holds a raid boss's health and attack for a difficulty and phase; Hp and Atk stay 0 until
 * TidyData computes them from the value and inflation columns, so it must run after those are
 * filled.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonBossRaid : SpecRow, ITidyRow
{
    public int difficulty;
    public int phase;
    public long total_damage;
    public long total_damage_inflation;
    public long atk_power;
    public long atk_power_inflation;

    public double Hp { get; private set; }
    public double Atk { get; private set; }

    public void TidyData()
    {
        Hp = BigNumber.Of(total_damage, total_damage_inflation);
        Atk = BigNumber.Of(atk_power, atk_power_inflation);
    }
}
