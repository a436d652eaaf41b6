/*
 * Holds a souvenir's effect; GrowthRules demands an item of the same id.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSouvenir : SpecRow
{
    public int group_id;
    public int order;
    public eHeroEffect type;
    public long base_value;
    public long up_value;
}
