/*
 * Lists up to three entry conditions of a stage, each a type with the value in the column of the
 * same number.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecStageEnterCondition : SpecRow
{
    public int stage_id;
    public eStageEnterConditionType condition_type_1;
    public int condition_value_1;
    public eStageEnterConditionType condition_type_2;
    public int condition_value_2;
    public eStageEnterConditionType condition_type_3;
    public int condition_value_3;
}
