namespace Thornvale.GameData.Rows;

public sealed partial class SpecTrialTowerPenalty
{
    public int id;
    public eStagePenalty penalty_type_1;
    public int penalty_value_1;
    public eStagePenalty penalty_type_2;
    public int penalty_value_2;
    public eStagePenalty penalty_type_3;
    public int penalty_value_3;
}
