/*
 * Fills one list of cells from two dictionaries, stat effects first and bonus effects after them.
 * With 3 stats and 2 bonuses there are 5 cells: the first 3 show stats, and Skip(3) leaves the
 * last 2 for bonuses.
 */
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>The sums of the effects of all reached grades.</summary>
public sealed class FoxGrade_TotalBonusView : SubPanel
{
    readonly List<CellFoxGradeDesc> listCell = [];

    SceneObject rtDescRoot = null!;

    public void Show()
    {
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        var (stats, bonuses) = (FoxGradeSystem.GetStatDic(), FoxGradeSystem.GetBonusDic());
        Utils.SetCellListSize(listCell, stats.Count + bonuses.Count, rtDescRoot, ePoolUIType.CellFoxGradeDesc);
        // Totals are not tied to a single grade, so the reached mark is off on every line.
        foreach (var line in listCell) line.SetCheck(false);
        foreach (var (line, stat) in listCell.Zip(stats)) line.SetDesc(stat.Key, stat.Value);
        foreach (var (line, bonus) in listCell.Skip(stats.Count).Zip(bonuses)) line.SetDesc(bonus.Key, bonus.Value);
    }
}
