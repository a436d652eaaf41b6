/*
 * Edits a working emblem, _logo, and hands it to the caller that awaits GetEditLogo. The tabs
 * choose the layer, a clicked tile replaces that layer's part through UpdateSelected, and the
 * preview follows. Confirming closes with _logo as it is, while the usual close first puts
 * _originLogo back.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Puts an emblem together from one part of each layer.</summary>
[Popup(ePopupType.GUILD_EMBLEM_EDIT)]
public sealed class PopupGuildEmblemEdit : PopupBase
{
    CellRepeater tiles = null!;
    CellGuildCreateLogo cellTemplate = null!;
    CellGuildLogo cellLogo = null!;
    UCTabGroup tabLogo = null!;
    List<CellGuildCreateLogo> _cellList = [];
    stGuildLogo _originLogo, _logo;
    eGuildEmblemType _curType = eGuildEmblemType.Bg;

    /// <summary>
    /// Carries the chosen layer as a boxed eGuildEmblemType. The setter unboxes it, so it must get
    /// that same type back.
    /// </summary>
    protected internal override object? Remembered { get => _curType; set => _curType = (eGuildEmblemType)value!; }

    /// <summary>Waits until the editor closes. Returns the edited emblem only if it was confirmed.</summary>
    public async GameTask<stGuildLogo> GetEditLogo(stGuildLogo logo)
    {
        cellLogo.SetLogo(_originLogo = _logo = logo);
        tabLogo.SelectTab((int)_curType);
        UpdateView();
        // Ends on closing or destruction, so the awaiting form is not left hanging.
        await Wait.Until(() => IsGone || !IsOpen);
        return _logo;
    }

    public void OnTabSelectEvent(int idx)
    {
        _curType = (eGuildEmblemType)idx;
        UpdateView();
    }

    public void UpdateView() =>
        _cellList = tiles.Show(SpecCall.GetGuildEmblem(_curType), cellTemplate, (cell, row) => cell.SetCell(row, _logo.GetLogoIndexByType(_curType)));

    public void UpdateSelected(SepcGuildEmblem row)
    {
        _logo.UpdateLogo(row);
        cellLogo.SetLogo(_logo);
        // The order alone is enough to find the tile, since _cellList holds the tiles of one
        // layer.
        foreach (var cell in _cellList) cell.SetCheckUpdate(row.order);
    }

    /// <summary>
    /// Calls the base method on purpose: the override below would undo the edit.
    /// </summary>
    public void OnClickLogoEdit() => base.OnClickClose();

    public override void OnClickClose()
    {
        _logo = _originLogo;
        base.OnClickClose();
    }
}
