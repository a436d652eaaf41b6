/*
 * Links a season to its basic, master and basic_master products and a gift box group.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSeasonPass : SpecRow
{
    public int season_number;
    public eProductID basic_product_id;
    public eProductID master_product_id;
    public eProductID basic_master_product_id;
    public int gift_box_group_id;
}
