/*
 * Maps one item to its skills: two normal ones, one rush skill and three active ones.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSkillLink : SpecRow
{
    public int item_id;
    public int normal_skill_id_01;
    public int normal_skill_id_02;
    public int rush_skill_id;
    public int active_skill_id_01;
    public int active_skill_id_02;
    public int active_skill_id_03;
}
