/*
 * Sets the points and scores for winning or losing at a stage.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMartialArtsStage : SpecRow
{
    public int stage_id;
    public long win_point;
    public int lose_point;
    public long win_score;
    public long lose_score;
}
