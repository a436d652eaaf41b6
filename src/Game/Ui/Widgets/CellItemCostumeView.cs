namespace Thornvale.Game.Ui.Widgets;

/// <summary>An item cell with one of two backgrounds, alternating along a list.</summary>
public sealed class CellItemCostumeView : Component
{
    List<SceneObject> listGoBackground = null!;
    CellItemView cellItem = null!;

    public CellItemView CellItem => cellItem;

    public void SetBackground(int idx) => listGoBackground.ShowOnly(idx % 2);
}
