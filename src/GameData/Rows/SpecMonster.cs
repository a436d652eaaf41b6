namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonster
{
    public int id;
    public int stat_id;
    public string? prefab_key;
    public string? name_key;
}
