namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCardSet
{
    public int id;
    public int groupId;
    public int need_count;
    public eHeroEffect effect_type;
    public long effect_value;
}
