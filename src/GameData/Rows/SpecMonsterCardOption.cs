/*
 * Gives a card option's hero effect, its value range and its up_value.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCardOption : SpecRow
{
    public eHeroEffect effect_type;
    public long value_min;
    public long value_max;
    public long up_value;
}
