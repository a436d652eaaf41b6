/*
 * Lists the daily stage rewards and scrolls to today's row each time it is initialised.
 */
namespace Thornvale.Game.Ui.Ranking;

/// <summary>The daily rewards of all chapters, centred on the one of today.</summary>
public sealed class PopupStageReward : Component
{
    const float ScrollSeconds = .4f;

    CellList scroller = null!;
    CellStageReward cellTemplate = null!;

    public void Init()
    {
        Object.SetActive(true);
        var rows = SpecCall.GetStageDailyRewardAll();
        scroller.Show(rows, cellTemplate, static (cell, row) => cell.InitCell(row), keepsPosition: true);
        // Ids count from 1 and list positions from 0, so id 4 gives 3; without a row for today the
        // list goes to 0.
        int today = rows.LastOrDefault(CellStageReward.IsOfToday)?.id - 1 ?? 0;
        _ = scroller.ScrollToCeneter(today, startDelay: 0, ScrollSeconds);
    }
}
