/*
 * Pairs a span of ranks, rank_min to rank_max, with two item rewards.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecBossRaidIntegerRanking : SpecRow
{
    public int rank_min;
    public int rank_max;
    public int reward_item_id_1;
    public long reward_item_count_1;
    public int reward_item_id_2;
    public long reward_item_count_2;
}
