using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Explains one currency in a bubble at a place of the screen.</summary>
[Popup(ePopupType.CURRENCY_INFO_MINI)]
public sealed class PopupCurrencyInfoMini : PopupBase
{
    const float Margin = 24;

    Rect trAnchor = null!;
    CellCurrencyInfo cell = null!;

    /// <param name="position">The bubble moves aside as far as it must to stay in view.</param>
    public void SetData(Vector3 position, eCurrencyType type)
    {
        cell.SetData(type);
        trAnchor.Rebuild();
        var bubble = trAnchor.Local.Grown(new Vector2(Margin));
        var place = Vector2.Clamp(new Vector2(position.X, position.Y), -bubble.Min, Rendering.ViewSize - bubble.Max);
        trAnchor.Object.WorldPosition = new Vector3(place, 0);
    }
}
