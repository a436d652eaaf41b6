/*
 * Prices one souvenir level; GrowthRules wants each group's levels from 0 without gaps.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSouvenirLevel : SpecRow
{
    public int level;
    public int group_id;
    public int consume_item_id;
    public long consume_item_amount;
    public int success_prob;
}
