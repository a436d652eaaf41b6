using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>A relic cell with one of two alternating backgrounds.</summary>
public sealed class CellRelicView : Component
{
    CellItemView cell = null!;
    List<SceneObject> goBackground = null!;

    public CellItemView Cell => cell;

    public void SetBackground(int idx) => goBackground.ShowOnly(idx % 2);
}
