namespace Thornvale.GameData.Rows;

public sealed partial class SpecCostumeSelectList
{
    public int id;
    public int item_id;
    public int group_id;
}
