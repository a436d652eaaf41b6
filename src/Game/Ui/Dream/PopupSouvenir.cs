/*
 * Shows the souvenirs of one group at a time, with the scene and currency that belong to it.
 * _curType holds the chosen group; Show selects its tab and draws, and a tab event stores the new
 * group before redrawing.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The souvenirs, one tab for each dream. It reopens on the tab that was shown last.</summary>
[Popup(ePopupType.SOUVENIR)]
public sealed class PopupSouvenir : PopupBase
{
    /// <summary>The values are the souvenirs' group ids.</summary>
    public enum eSouvenirType { JUJAK = 1, HYORYU = 2, QILIN = 3 }

    UCTabGroup tabGroup = null!;
    CurrencyCellView currencyCell = null!;
    CellRepeater cellSouvenirs = null!;
    CellSouvenir cellTemplate = null!;
    List<SceneObject> listGoScene = null!;
    int _curType = (int)eSouvenirType.JUJAK;

    protected internal override object? Remembered { get => _curType; set => _curType = (int)value!; }

    public override void Show()
    {
        base.Show();
        Init();
        UpdateView();
    }

    public void Init() => tabGroup.SelectTab(_curType);

    public void UpdateView()
    {
        // The group ids start at 1 and the list at 0, so QILIN, 3, shows the scene at index 2.
        listGoScene.ShowOnly(_curType - 1);
        currencyCell.ChangeTargetCurrency(ItemSystem.GetSouvenirType(_curType));
        cellSouvenirs.Show(PDManager.Data.Souvenir.GetSouvenirs(_curType), cellTemplate, static (cell, souvenir) => cell.Init(souvenir));
    }

    public void OnTabSelectEvent(int value)
    {
        _curType = value;
        UpdateView();
    }
}
