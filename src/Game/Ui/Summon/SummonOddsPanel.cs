using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summon;

/// <summary>What the panels of odds share: their closing, and the tables that they have summed up.</summary>
public abstract class SummonOddsPanel : SubPanel
{
    readonly Dictionary<int, ProbabilityTable> dicTable = [];

    protected SummonOddsPanel() => CloseSeconds = .66f;

    /// <summary>By grade; none for the group 0, which stands for no box.</summary>
    public ProbabilityTable? GetProbabilityTable(int groupId)
    {
        if (groupId == 0) return null;

        if (!dicTable.TryGetValue(groupId, out var table)) dicTable[groupId] = table = ProbabilityTable.ByGrade(groupId);
        return table;
    }

    protected static int FirstBoxOf(eSummonType type) => SpecCall.GetSummonInfo(type, 1)?.box_group_id ?? 0;

    /// <summary>A line for each grade, from the lowest; those that the box doesn't hold are left out.</summary>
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
