/*
 * Links a costume item to its looks, attribute, active and passive skills, and shop package.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecCostume : SpecRow
{
    public int item_id;
    public string? piece_icon;
    public string? name_key;
    public int spine_idx;
    public int attribute;
    public int skill_id;
    public int passive_skill_id;
    public eProductID shop_package_id;
}
