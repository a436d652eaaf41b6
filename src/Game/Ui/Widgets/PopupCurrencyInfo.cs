using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Explains every currency, in one list.</summary>
[Popup(ePopupType.CURRENCY_INFO)]
public sealed class PopupCurrencyInfo : PopupBase
{
    const float FillSeconds = .1f;

    List<CellCurrencyInfo> listCell = null!;
    ScrollView scrollRect = null!;

    /// <summary>Opens the list at a currency; returns false if the currency has no description.</summary>
    public static bool TryShow(eCurrencyType type)
    {
        if (!SpecCall.HasLocalizeKey(CellCurrencyInfo.DescriptionKey(type))) return false;

        PopupManager.Show<PopupCurrencyInfo>()?.SnapCurrency(type);
        return true;
    }

    public override void Show()
    {
        base.Show();
        foreach (var cell in listCell) cell.SetSelected(false);
    }

    /// <summary>Highlights a currency's entry and scrolls it to the centre.</summary>
    public void SnapCurrency(eCurrencyType type)
    {
        scrollRect.RefreshTaskToken();
        scrollRect.Stop();
        scrollRect.Position = Vector2.Zero;
        foreach (var cell in listCell) cell.SetSelected(cell.CurrencyType == type);
        if (listCell.FindLast(cell => cell.CurrencyType == type) is { } found)
            _ = scrollRect.ScrollToCeneter(found.Object.Rect!, startDelay: FillSeconds);
    }
}
