namespace Thornvale.GameData.Rows;

public sealed partial class SpecSpawn
{
    public int id;
    public int group_id;
    public int is_boss;
    public int wave_step;
    public int monster_id;
    public int monster_count;
}
