namespace Thornvale.GameData.Rows;

public sealed partial class SpecItem : SpecRow
{
    public string? name;
    public string? name_key;
    public int rarity;
    public int sub_rarity;
    public eItemMainType main_type;
    public int sub_type;
    public int stat_group_id;
    public int use_number_grade_icon;
    public string? icon;

    /// <summary>Orders items by grade and step; the highest of a kind is its top.</summary>
    public int TotalRarity => rarity * 100 + sub_rarity;

    public bool IsUseNumberGradeIcon => use_number_grade_icon != 0;
}
