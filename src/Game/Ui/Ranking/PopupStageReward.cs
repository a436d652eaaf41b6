namespace Thornvale.Game.Ui.Ranking;

/// <summary>The daily rewards of all chapters, centred on the one of today.</summary>
public sealed class PopupStageReward : Component
{
    const float ScrollDelay = .2f, ScrollSeconds = .4f;

    CellList scroller = null!;
    CellStageReward cellTemplate = null!;

    /// <param name="isRefresh">The rows in view are redrawn in either case.</param>
    public void Init(bool isRefresh, bool isDelay)
    {
        Object.SetActive(true);
        var rows = SpecCall.GetStageDailyRewardAll();
        scroller.Show(rows, cellTemplate, static (cell, row) => cell.InitCell(row), keepsPosition: true);
        int today = rows.LastOrDefault(CellStageReward.IsOfToday)?.id - 1 ?? 0;
        _ = scroller.ScrollToCeneter(today, isDelay ? ScrollDelay : 0, ScrollSeconds);
    }
}
