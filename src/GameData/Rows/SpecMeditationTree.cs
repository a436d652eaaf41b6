namespace Thornvale.GameData.Rows;

public sealed partial class SpecMeditationTree : SpecRow
{
    public int group_id;
    public int level;
    public string? group_name;
    public string? group_icon;
    public int column;
    public int row;
    public long point_cost;
    public long meditation_total_time;
    public eHeroEffect upgrade_type;
    public int upgrade_value;
    public int next_group_id_1;
    public int next_group_id_2;
    public int next_group_id_3;
}
