/*
 * Lists what a fox grade gives: one hero stat effect and three bonus slots, each a type with its
 * value.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecFoxGradeEffect : SpecRow
{
    public eHeroEffect stat_effect_type;
    public int stat_effect_value;
    public eFoxGradeEffect bonus_effect_type_1;
    public int bonus_effect_value_1;
    public eFoxGradeEffect bonus_effect_type_2;
    public int bonus_effect_value_2;
    public eFoxGradeEffect bonus_effect_type_3;
    public int bonus_effect_value_3;
}
