/*
 * Prices a number of draws for one summon type, with its ad settings.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummonCost : SpecRow
{
    public eSummonType type;
    public int draw_count;
    public int consume_item_id;
    public long consume_item_count;
    public int ad_able;
    public long ad_timer;
}
