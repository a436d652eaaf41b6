namespace Thornvale.Game.Ui.Dream;

/// <summary>One dream tree as a zig-zag chain of nodes, with the panel of the selected one.</summary>
public sealed class DreamTreeView : Component
{
    public const float CELL_UNIT_POS_Y = 188, CELL_UNIT_POS_X = 120;

    /// <summary>The information panel covers the lower part of the scroll view.</summary>
    const float SpareRows = 3.5f, ScrollOffset = 200, ScrollDelay = .1f;

    readonly List<CellDreamTreeView> listCell = [];
    ScrollView scrollRect = null!;
    Rect trCellRoot = null!;
    DreamTreeInfo infoView = null!;
    eDreamTreeType _type;

    /// <summary>The next node to buy, or the last one of a complete tree.</summary>
    CellDreamTreeView Current => listCell.Find(static cell => cell.RewardOpened) ?? listCell[^1];

    public void Init(eDreamTreeType type)
    {
        _type = type;
        InitCell();
        UpdateView();
    }

    public void InitCell()
    {
        var rows = SpecCall.GetDreamTreeByType(_type);
        Utils.SetCellListSize(listCell, rows.Count, trCellRoot.Object, ePoolUIType.DreamTreeNodeCell);
        trCellRoot.Height = CELL_UNIT_POS_Y * (rows.Max(static row => row.level) + SpareRows);
        for (int i = 0; i < rows.Count; i++)
        {
            listCell[i].Init(this, rows[i]);
            listCell[i].Object.Rect!.AnchoredPosition = new Vector2(i % 2 == 1 ? CELL_UNIT_POS_X : -CELL_UNIT_POS_X, -CELL_UNIT_POS_Y * (i + 1));
        }
        for (int i = 0; i < rows.Count; i++) listCell[i].SetNextCell(listCell.ElementAtOrDefault(i + 1));
        UpdateInfo(Current);
    }

    public void UpdateView()
    {
        foreach (var cell in listCell) cell.UpdateView();
        _ = scrollRect.ScrollToCeneter(Current.Object.Rect!, new Vector2(0, ScrollOffset), startDelay: ScrollDelay);
    }

    public void UpdateInfo(CellDreamTreeView cell)
    {
        infoView.Init(this, cell);
        UpdateSelected(cell);
    }

    public void UpdateSelected(CellDreamTreeView? selected)
    {
        foreach (var cell in listCell) cell.SetSelected(cell.Spec.id == selected?.Spec.id);
    }
}
