namespace Thornvale.Game.Ui.Widgets;

/// <summary>A small view with a title and as many cells as are asked for.</summary>
public sealed class MiniView : Component
{
    readonly List<CellMiniView> cellMiniViews = [];
    Label txtTitle = null!;
    CellMiniView cellMini = null!;
    SceneObject content = null!;

    public Label TxtTitle => txtTitle;

    public CellMiniView GetCell(int idx)
    {
        while (cellMiniViews.Count <= idx) cellMiniViews.Add(Templates.Copy(cellMini, content));
        return cellMiniViews[idx];
    }
}

/// <summary>A line of a <see cref="MiniView"/>; heirs say what it shows.</summary>
public class CellMiniView : Component
{
    public virtual void InitCell(object value) { }
}
