/*
 * Adds a weapon type and a point cost to a tree row.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMasteryTree : SpecTreeRow
{
    public int weapon_type;
    public int cost_point;
}
