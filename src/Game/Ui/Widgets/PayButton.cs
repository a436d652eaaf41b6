namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// A button with a verb and a price. It turns grey while the player cannot pay, but still raises its click, so that the screen can
/// say why nothing happens. It does not spend anything itself.
/// </summary>
public sealed class PayButton : Component
{
    PriceTag priceTag = null!;
    Label txtVerb = null!;
    SceneObject goPrice = null!, goMaxed = null!;

    /// <summary>For a verb that the code writes.</summary>
    public Label Verb => txtVerb;

    public bool IsMaxed => goMaxed.IsActiveSelf;

    /// <summary>Grey for a reason other than the price, such as a level cap.</summary>
    public bool IsBlocked
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public bool IsAffordable => priceTag.IsAffordable;

    /// <summary>Not grey.</summary>
    public bool IsUsable => IsAffordable && !IsBlocked && !IsMaxed;

    public void SetPrice(eCurrencyType currency, long price) => SetPrice((int)currency, price);

    public void SetPrice(int itemId, long price)
    {
        ShowMaxed(false);
        goPrice.SetActive(true);
        priceTag.SetPrice(itemId, price);
        Refresh();
    }

    /// <summary>Shows the verb alone.</summary>
    public void SetFree() => ClearPrice(isMaxed: false);

    /// <summary>Shows "MAX" until the next price is set.</summary>
    public void SetMaxed() => ClearPrice(isMaxed: true);

    /// <summary>Stops the repeats of a held button.</summary>
    public void Cancel() => Get<Button>()!.Cancel();

    protected override void Enabled()
    {
        Subscribe(priceTag.Changed, Refresh);
        Refresh();
    }

    void ClearPrice(bool isMaxed)
    {
        ShowMaxed(isMaxed);
        goPrice.SetActive(false);
        priceTag.Clear();
        Refresh();
    }

    void ShowMaxed(bool isMaxed)
    {
        goMaxed.SetActive(isMaxed);
        txtVerb.Object.SetActive(!isMaxed);
    }

    void Refresh() => Object.SetGrey(!IsUsable);
}
