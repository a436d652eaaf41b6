/*
 * Stores three penalties as pairs of columns and hands them to the base class as one sequence.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecTrialTowerPenalty : SpecPenaltyRow
{
    public eStagePenalty penalty_type_1;
    public int penalty_value_1;
    public eStagePenalty penalty_type_2;
    public int penalty_value_2;
    public eStagePenalty penalty_type_3;
    public int penalty_value_3;

    /// <summary>
    /// Each type must stay beside the value of the same number.
    /// </summary>
    protected override IEnumerable<(eStagePenalty, int)> Penalties =>
        [(penalty_type_1, penalty_value_1), (penalty_type_2, penalty_value_2), (penalty_type_3, penalty_value_3)];
}
