/*
 * Fills a fixed row of cells from one MonsterCardColumnData and routes their clicks by cell type.
 * In the inventory a click opens the detail view, in the decomposition popup it goes to
 * SelectCard. Call InitCell before UpdateView, which reads the stored line.
 */
using Thornvale.Game.Systems.MonsterCards;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>A line of six cards in the inventory or in the decomposition popup.</summary>
public sealed class MonsterCardColumnView : Component
{
    public enum eCellType { Inventory = 0, Decomposition = 1 }

    List<CellMonsterCard> listCell = null!;
    MonsterCardColumnData _data = null!;
    eCellType _cellType;

    static PopupMonsterCardDecomposition? Decomposition => PopupManager.GetPopup<PopupMonsterCardDecomposition>();

    public void InitCell(MonsterCardColumnData data, eCellType cellType)
    {
        (_data, _cellType) = (data, cellType);
        UpdateView();
    }

    public void UpdateView()
    {
        foreach (var (index, cell) in listCell.Index())
        {
            // A short line hides its spare cells: with four cards, the fifth and sixth are
            // switched off and keep whatever Data they had.
            cell.Object.SetActive(index < _data.ListData.Count);
            if (index >= _data.ListData.Count) continue;

            var card = _data.ListData[index];
            cell.InitCell(card, OnClickCell);
            cell.SetSelectedCheck(_cellType == eCellType.Decomposition && Decomposition?.IsSelected(card) == true);
        }
    }

    public void CheckSelected(long uid)
    {
        // A cell that was never filled has no Cid, and null equals no uid, so its frame stays off.
        foreach (var cell in listCell) cell.SetSelectedFrame(cell.Data?.Cid == uid);
    }

    public void OnClickEventInventoryType(CellMonsterCard cell) => PopupMonsterCardInventory.Active?.ShowDetailView(cell.Data!, isUp: false);

    public void OnClickEventDecompositionType(CellMonsterCard cell) => Decomposition?.SelectCard(cell.Data!);

    void OnClickCell(CellMonsterCard cell)
    {
        if (_cellType == eCellType.Inventory)
        {
            // Has to happen within the click handler, because the cell reads its red dot again as
            // soon as the handler returns.
            MonsterCardSystem.RemoveNewCid(cell.Data!.Cid);
            OnClickEventInventoryType(cell);
        }
        else OnClickEventDecompositionType(cell);
        SoundManager.PlaySFX(SFX.sfx_monster_card_select);
    }
}
