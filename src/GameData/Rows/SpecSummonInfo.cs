namespace Thornvale.GameData.Rows;

public sealed partial class SpecSummonInfo
{
    public int id;
    public eGameTheme theme;
    public string? name;
    public eSummonType type;
    public int level;
    public int enchant_count;
    public int box_group_id;
    public int use_date;
    public string? start_date;
    public string? end_date;
    public int mileage_box_id;
    public int is_pick_up;
}
