/*
 * Gives two item rewards for a season's rank within a tier.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMartialArtsSeasonReward : SpecRow
{
    public int tier;
    public int rank;
    public int item_id_1;
    public int item_count_1;
    public int item_id_2;
    public int item_count_2;
}
