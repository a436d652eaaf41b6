/*
 * Describes a meditation level: its exp, its hero effect upgrade, and a stat group with its level.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMeditationLevel : SpecRow
{
    public int level;
    public long meditation_exp;
    public eHeroEffect upgrade_type;
    public int upgrade_value;
    public int stat_group_id;
    public int stat_level;
}
