/*
 * Shows the upgrade popup's chosen cards as a row of cells and passes each tap back to that popup,
 * which owns and changes the list. Init comes first, because InitData and OnClick read the popup
 * it stores.
 */
namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>The strip of chosen materials. A tap takes one back.</summary>
public sealed class MonsterCardSelectedMaterialView : Component
{
    CellList scroller = null!;
    CellMonsterCard cellTemplate = null!;
    PopupMonsterCardUpgrade? _parent;

    public void Init(PopupMonsterCardUpgrade parent)
    {
        _parent = parent;
        InitData();
    }

    public void InitData() => scroller.Show(_parent!.Selected, cellTemplate, (cell, card) => cell.InitCell(card, OnClick));

    public void UpdateView() => scroller.ReloadInPlace();

    public void OnClick(CellMonsterCard cell)
    {
        SoundManager.PlaySFX(SFX.sfx_common_unequip);
        _parent!.OnClickSelected(cell.Data!);
    }
}
