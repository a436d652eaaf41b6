/*
 * Assigns a monster one normal skill and three active skill slots.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMonsterSkillLink : SpecRow
{
    public int monster_id;
    public int normal_skill_id;
    public int active_skill_id_01;
    public int active_skill_id_02;
    public int active_skill_id_03;
}
