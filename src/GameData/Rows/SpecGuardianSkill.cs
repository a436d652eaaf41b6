namespace Thornvale.GameData.Rows;

public sealed partial class SpecGuardianSkill
{
    public int id;
    public string? name;
    public int attribute;
    public int skill_id;
    public string? icon;
}
