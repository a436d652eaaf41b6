using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summon;

/// <summary>Base class of the odds panels. Caches the grade table of each box group.</summary>
public abstract class SummonOddsPanel : SubPanel
{
    readonly Dictionary<int, ProbabilityTable> dicTable = [];

    protected SummonOddsPanel() => CloseSeconds = .66f;

    /// <summary>Returns the rates by grade, or null for group 0 (no box).</summary>
    public ProbabilityTable? GetProbabilityTable(int groupId)
    {
        if (groupId == 0) return null;

        if (!dicTable.TryGetValue(groupId, out var table)) dicTable[groupId] = table = ProbabilityTable.ByGrade(groupId);
        return table;
    }

    protected static int FirstBoxOf(eSummonType type) => SpecCall.GetSummonInfo(type, 1)?.box_group_id ?? 0;

    /// <summary>Fills one line per grade, lowest first, and hides the grades that the box does not contain.</summary>
    protected void ShowGrades(List<OddsBar> lines, eSummonType type, string format)
    {
        var table = GetProbabilityTable(FirstBoxOf(type));
        foreach (var (index, line) in lines.Index())
        {
            decimal percent = table?.PercentOf(index + 1) ?? 0;
            line.Object.SetActive(percent > 0);
            line.Show(percent, format);
        }
    }
}
