namespace Thornvale.GameData.Rows;

/// <summary>One level of a growth tree's node. The rows of a group are the levels of one node.</summary>
public abstract class SpecTreeRow : SpecRow
{
    public int group_id;
    public int level;
    public string? group_name;
    public string? group_icon;
    public int column;
    public int row;
    public eHeroEffect upgrade_type;
    public int upgrade_value;
    public int next_group_id_1;
    public int next_group_id_2;
    public int next_group_id_3;
}
