namespace Thornvale.Game.Ui.Widgets;

/// <summary>An item cell on one of two backgrounds, which take turns along a list.</summary>
public sealed class CellItemCostumeView : Component
{
    List<SceneObject> listGoBackground = null!;
    CellItemView cellItem = null!;

    public CellItemView CellItem => cellItem;

    public void SetBackground(int idx) => listGoBackground.ShowOnly(idx % 2);
}
