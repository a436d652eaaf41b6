namespace Thornvale.Game.Ui.Summon;

/// <summary>The odds of one summon level. Passed levels are dimmed and the current one is highlighted.</summary>
public sealed class CellSummonProbabilityTable : Component
{
    SceneObject goBefore = null!, goCurr = null!, goNext = null!;
    Label txtLevel = null!;

    /// <summary>Lowest grade first.</summary>
    List<OddsBar> listProb = null!;

    /// <param name="isOffSSS">The highest grade stays blank.</param>
    /// <param name="table">Null hides the cell.</param>
    public void Init(bool isOffSSS, ProbabilityTable? table, int level, int currLevel)
    {
        Object.SetActive(table is not null);
        if (table is null) return;

        goBefore.SetActive(level < currLevel);
        goCurr.SetActive(level == currLevel);
        goNext.SetActive(level > currLevel);
        txtLevel.Text = level.ToString();
        foreach (var (index, line) in listProb.Index()) line.Show(table.PercentOf(index + 1), ProbabilityTable.Format);
        if (isOffSSS) listProb[ProbabilityTable.Grades - 1].Clear();
    }
}
