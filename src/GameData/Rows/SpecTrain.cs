/*
 * Holds the stat gain and material cost for a band of training levels; bands of one kind must join
 * without gaps.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecTrain : SpecRow
{
    public eGameTheme theme;
    public int sys_type;
    public int level_start;
    public int level_end;
    public eStat stat_type;
    public long stat_enchant_value;
    public int material_item_id;
    public long material_item_base_count;
    public long material_item_up_count;
    public string? icon;
}
