namespace Thornvale.GameData.Rows;

public sealed partial class SpecItem
{
    public int id;
    public string? name;
    public string? name_key;
    public int rarity;
    public int sub_rarity;
    public eItemMainType main_type;
    public int sub_type;
    public int stat_group_id;
    public int use_number_grade_icon;
    public string? icon;
}
