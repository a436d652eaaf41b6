/*
 * Lists a costume item as a choice within a selection group.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecCostumeSelectList : SpecRow
{
    public int item_id;
    public int group_id;
}
