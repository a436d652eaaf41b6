namespace Thornvale.GameData.Rows;

public sealed partial class SpecPetUpgrade
{
    public int id;
    public List<int> rarities = [];
    public int level;
    public long material_count;
}
