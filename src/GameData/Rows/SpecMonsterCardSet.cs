/*
 * Pairs a card set and its needed count with a hero effect.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterCardSet : SpecRow
{
    public int groupId;
    public int need_count;
    public eHeroEffect effect_type;
    public long effect_value;
}
