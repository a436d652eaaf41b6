/*
 * Describes a guild raid boss by its own, weak and reg attributes.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuildRaidBoss : SpecRow
{
    public int attribute;
    public int weak_attribute;
    public int weak_value;
    public int reg_attribute;
    public int reg_value;
}
