/*
 * Links a guardian to its skill; GuardianType is the attribute number under another name.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuardianSkill : SpecRow
{
    public string? name;
    public int attribute;
    public int skill_id;
    public string? icon;

    public int GuardianType => attribute;
}
