/*
 * Describes a buff for a dungeon type: its hero effect, value, grade and probability.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecDungeonBuff : SpecRow
{
    public eDungeonType dungeon_type;
    public int grade;
    public eHeroEffect effect_type;
    public long value;
    public int prob;
    public string? icon;
}
