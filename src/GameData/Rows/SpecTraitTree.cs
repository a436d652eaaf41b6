/*
 * Adds a point cost to the tree row whose shape GrowthRules checks.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecTraitTree : SpecTreeRow
{
    public int cost_point;
}
