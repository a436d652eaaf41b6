/*
 * Places a hero effect on the transcendence road by grade, level and index.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecCostumeTranscendenceRoad : SpecRow
{
    public int grade;
    public int level;
    public int index;
    public eHeroEffect effect_type;
    public long effect_value;
}
