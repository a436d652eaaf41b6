/*
 * Holds one row that attaches an ability to a skill, with its timing, its probability and three
 * arguments.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecSkillAbilityLink : SpecRow
{
    public int skill_id;
    public int apply_count;
    public int apply_interval;
    public int retention_time;
    public int probability;
    public eSkillAbility type;
    public long argument_a;
    public long argument_b;
    public long argument_c;
}
