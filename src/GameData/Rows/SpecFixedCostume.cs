/*
 * Assigns a fixed costume to a position in the draw order.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecFixedCostume : SpecRow
{
    public int draw_order;
    public int costume_id;
}
