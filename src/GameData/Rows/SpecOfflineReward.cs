/*
 * Sets the offline rewards for a theme and level: five item slots, each an id with its count per
 * minute, plus an exp amount.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecOfflineReward : SpecRow
{
    public eGameTheme theme;
    public int level;
    public int item1_id;
    public int item1_count_per_min;
    public int item2_id;
    public int item2_count_per_min;
    public int item3_id;
    public int item3_count_per_min;
    public int item4_id;
    public int item4_count_per_min;
    public int item5_id;
    public int item5_count_per_min;
    public int exp;
}
