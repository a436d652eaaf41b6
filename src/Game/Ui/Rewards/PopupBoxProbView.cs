/*
 * Turns the rates of a box into percentages of their sum and lists them as rows. Set curBoxView
 * before Show, which reads it to choose the box.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>Lists the possible rewards of a gift box with their probabilities.</summary>
public sealed class PopupBoxProbView : SubPanel
{
    public enum eBoxView { SEASON_PASS = 0 }

    CellBoxProb prefab = null!;
    CellRepeater rows = null!;

    public eBoxView curBoxView { get; set; }

    public void Show()
    {
        Open();
        if (curBoxView == eBoxView.SEASON_PASS) UpdateSeasonPass();
    }

    public void UpdateSeasonPass() => List(PDManager.Data.SeasonPass.GetSeasonPassGift() ?? []);

    /// <summary>The rarest first.</summary>
    public void List(IReadOnlyList<SpecBox> boxes)
    {
        // Summed as long to avoid int overflow; the minimum of 1 prevents a division by zero when
        // all rates are zero.
        decimal total = Math.Max(1, boxes.Sum(static box => (long)box.rate));
        // Rates 1 and 3 give 25.00% and 75.00%.
        rows.Show(boxes.OrderBy(static box => box.rate), prefab,
            (cell, box) => cell.Init(box.reward_id, box.reward_count, $"{Math.Round(box.rate * 100m / total, 2):##.00}%"));
    }
}
