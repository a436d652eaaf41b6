/*
 * Describes a fox grade: its name, group level, exp and three reward slots of id and count.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecFoxGrade : SpecRow
{
    public string? name_key;
    public int group_level;
    public long exp;
    public int reward_id_1;
    public int reward_count_1;
    public int reward_id_2;
    public int reward_count_2;
    public int reward_id_3;
    public int reward_count_3;
}
