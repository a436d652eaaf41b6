/*
 * Pairs a dispatch level with its accumulated exp and gift boxes.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDispatchLevel : SpecRow
{
    public int level;
    public long acc_exp;
    public int gift_box_group_id;
    public int gift_box_count;
}
