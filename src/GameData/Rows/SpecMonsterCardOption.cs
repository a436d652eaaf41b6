namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCardOption
{
    public int id;
    public eHeroEffect effect_type;
    public long value_min;
    public long value_max;
    public long up_value;
}
