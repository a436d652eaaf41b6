/*
 * Lists the costumes available to one region and lets the player send one or call it back. SetData
 * supplies the record and builds the cells, so it has to be called for each region. A click on a
 * cell only selects it through SetSelected; the action placed there then leads to OnClickCostume,
 * which writes the choice to the record and closes.
 */
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>Selects or removes a region's dispatched costume.</summary>
[Popup(ePopupType.DISPATCH_SELECT_COSTUME)]
public sealed class PopupDispatchCostumeSelect : PopupBase
{
    CellRepeater trCellRoot = null!;
    CellItemView cellTemplate = null!;
    SceneObject goEmpty = null!;

    DispatchData _bindingData = null!;
    List<CellItemView> listCellItem = [];

    public Rect TrCellRoot => trCellRoot.Object.Rect!;

    public void SetData(DispatchData data)
    {
        _bindingData = data;
        InitCell();
    }

    public void InitCell()
    {
        var costumes = DispatchSystem.GetDispatchCostumes(_bindingData);
        goEmpty.SetActive(costumes.Count == 0);
        listCellItem = trCellRoot.Show(costumes, cellTemplate, (cell, costume) =>
        {
            cell.InitCell(eItemCellViewType.COS_DISPATCH_INFO, costume, SetSelected);
            // Begins unselected, with an action that does nothing until SetSelected replaces it.
            cell.SetSelectedOnPreset(false, false, true, static () => { });
        });
        // Selects the costume already sent, if it is listed; this has to follow the build, because
        // SetSelected goes through listCellItem.
        if (costumes.Find(costume => costume.Id == _bindingData.BindingCostumeId) is { } bound) SetSelected(bound);
    }

    public void SetSelected(IItemData data)
    {
        // Describes the clicked costume, not each cell: if it is the one already sent, its action
        // passes null, otherwise the costume itself.
        bool isBound = _bindingData.BindingCostumeId == data.Id;
        foreach (var cell in listCellItem)
            cell.SetSelectedOnPreset(cell.BindedData?.Id == data.Id, isBound, true, () => OnClickCostume(isBound ? null : data));
    }

    /// <param name="costume">Null ends the region's dispatch.</param>
    public void OnClickCostume(IItemData? costume)
    {
        // 0 stands for no costume in the record.
        _bindingData.SetCostume(costume?.Id ?? 0);
        if (costume is not null) SoundManager.PlaySFX("sfx_dispatch_send");
        OnClickClose();
    }

    public override void OnClickClose()
    {
        SoundManager.PlayClick();
        base.OnClickClose();
    }
}
