/*
 * Lists an item, with its count, that belongs to the package source_item_id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecPackage : SpecRow
{
    public int source_item_id;
    public int item_id;
    public int item_count;
}
