/*
 * Fills one ranking row, with one colour for rank 1, a second shared by ranks 2 and 3, and white
 * for the others.
 */
namespace Thornvale.Game.Ui.Ranking;

/// <summary>A row of the one-page ranking.</summary>
public sealed class CellQuillfenRanking : Component
{
    Label txtRank = null!, txtNickName = null!, txtStage = null!;

    public void Init(int rank, string nickname, int stage)
    {
        txtRank.Write(rank);
        txtRank.Color = rank switch { 1 => Utils.GetColor("FFB000"), 2 or 3 => Utils.GetColor("ABFF5B"), _ => Color.White };
        txtNickName.Text = nickname;
        txtStage.Text = CellRanking.StageText(stage);
    }
}
