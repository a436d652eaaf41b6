using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A weapon or costume slot of a dungeon preset.</summary>
public sealed class CellPreset : Component
{
    CellItemView cell = null!;
    SceneObject emptySlot = null!;

    public CellItemView Cell => cell;

    /// <summary>Called when the empty slot is tapped.</summary>
    public Action? Fill { get; set; }

    public void OnClickEmpty() => Fill?.Invoke();

    public void SetIsEmpty(bool value)
    {
        emptySlot.SetActive(value);
        cell.Object.SetActive(!value);
    }
}
