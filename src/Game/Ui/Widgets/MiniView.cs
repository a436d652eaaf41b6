using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>A small pop-over with a title and a list of cells that grows on demand.</summary>
public sealed class MiniView : Component
{
    readonly List<CellMiniView> cellMiniViews = [];
    Label txtTitle = null!;
    CellMiniView cellMini = null!;
    SceneObject content = null!;

    public Label TxtTitle => txtTitle;

    [PublicAPI]
    public CellMiniView GetCell(int idx)
    {
        while (cellMiniViews.Count <= idx) cellMiniViews.Add(Templates.Copy(cellMini, content));
        return cellMiniViews[idx];
    }
}

/// <summary>A row of a <see cref="MiniView"/>; subclasses define its content.</summary>
public class CellMiniView : Component
{
    public virtual void InitCell(object value) { }
}
