/*
 * Holds one level of a skill: the effect it adds and up to two item costs to reach it.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSkillLevel : SpecRow
{
    public int skill_id;
    public int level;
    public eSkillLevelEffect add_key;
    public long add_value;
    public int level_up_item_id_1;
    public int level_up_item_count_1;
    public int level_up_item_id_2;
    public int level_up_item_count_2;
}
