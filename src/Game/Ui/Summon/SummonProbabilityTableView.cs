/*
 * Builds one pooled cell for each level row of a summon type, with the grade odds of that level's
 * box. Show stores the type first, because Link derives the probability page from it, both for the
 * link's visibility and for a later tap on it.
 */
namespace Thornvale.Game.Ui.Summon;

/// <summary>The odds of each grade at each summon level. Scrolls to the current level when shown.</summary>
public sealed class SummonProbabilityTableView : SummonOddsPanel
{
    const float ScrollDelay = .2f;

    readonly List<CellSummonProbabilityTable> listSummonProbabilityTable = [];
    SceneObject trContent = null!, goSSS = null!, goProbLink = null!;
    ScrollView scrollRect = null!;
    eSummonType _summonType;

    /// <summary>
    /// Types outside these three have no page, so their link stays hidden and a tap does nothing.
    /// </summary>
    eProbLinkType? Link => _summonType switch
    {
        eSummonType.EQUIPMENT => eProbLinkType.EQ,
        eSummonType.PET => eProbLinkType.PET,
        eSummonType.DREAM_EQUIPMENT => eProbLinkType.DREAM_EQ,
        _ => null,
    };

    public void Show(eSummonType summonType, int level)
    {
        _summonType = summonType;
        bool isOffSSS = summonType == eSummonType.PET;
        goSSS.SetActive(!isOffSSS);
        goProbLink.SetActive(Link is { } page && Utils.HasProbLink(page));
        Open();

        var rows = SpecCall.GetSummonInfoGroup(summonType);
        Utils.SetCellListSize(listSummonProbabilityTable, rows.Count, trContent, ePoolUIType.CellSummonProbability);
        foreach (var (cell, row) in listSummonProbabilityTable.Zip(rows))
        {
            cell.Init(isOffSSS, GetProbabilityTable(row.box_group_id), row.level, level);
            // Without a row for the current level no scroll is started.
            if (row.level == level) _ = scrollRect.ScrollToCeneter(cell.Object.Rect!, startDelay: ScrollDelay);
        }
    }

    public void OnClickProbLink()
    {
        if (Link is { } page) Utils.GoToProbLink(page);
    }
}
