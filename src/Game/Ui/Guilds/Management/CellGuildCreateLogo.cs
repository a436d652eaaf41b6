/*
 * Shows one emblem part as a selectable tile and passes a click to the PopupGuildEmblemEdit above
 * it, which must exist among the parents.
 */
namespace Thornvale.Game.Ui.Guilds;

/// <summary>A tile of the emblem editor.</summary>
public sealed class CellGuildCreateLogo : Component
{
    SceneObject goSelect = null!;
    CellGuildLogo cellLogo = null!;
    SepcGuildEmblem _data = null!;

    public void SetCell(SepcGuildEmblem row, int selectedIdx)
    {
        _data = row;
        cellLogo.SetLogo((eGuildEmblemType)row.group_id, row.order);
        // Needs _data, which is compared with the selected order, so the row is stored first.
        SetCheckUpdate(selectedIdx);
    }

    public void SetCheckUpdate(int selectedIdx) => goSelect.SetActive(_data.order == selectedIdx);

    public void OnClickSelected() => Object.GetInParents<PopupGuildEmblemEdit>()!.UpdateSelected(_data);
}
