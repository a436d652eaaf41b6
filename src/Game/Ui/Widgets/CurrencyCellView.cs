/*
 * Looks up the currency's item in Register, subscribes to its changes and draws the balance at
 * once. Each later change runs UpdateText, which tweens from the number last written to the new
 * amount through Count and Write. ChangeTargetCurrency unregisters first, so that changes of the
 * old currency no longer reach the cell.
 */
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows the balance of one currency and counts to the new amount when it changes.</summary>
public sealed class CurrencyCellView : Component
{
    const string CountTween = "TextTween";
    const float CountSeconds = .5f;

    readonly Action updateText;
    Image iconCurrency = null!;
    Label textCurrency = null!;
    eCurrencyType currencyType;
    IItemData? shown;
    bool _isInitialized;
    long _lastValue, countedFrom, countedTo;

    public CurrencyCellView() => updateText = UpdateText;

    public Image IconCurrency => iconCurrency;

    protected override void Enabled() => Register();

    public void ChangeTargetCurrency(eCurrencyType type)
    {
        UnRegister();
        currencyType = type;
        if (IsRunning) Register();
    }

    public void UpdateText()
    {
        if (shown is null) return;

        var id = new TweenId(CountTween, Object.Id);
        // Stops a running count, so that the new one starts from the number reached: at 150
        // between 100 and 200, a new amount of 300 counts from 150.
        Tweens.Kill(id);
        (countedFrom, countedTo) = (_lastValue, shown.Amount);
        if (!_isInitialized) Write(countedTo);
        else if (countedFrom != countedTo) Tweens.Number(this, 0, 1, CountSeconds, static (cell, share) => cell.Count(share)).RealTime().Id(id);
        _isInitialized = true;
    }

    public void UnRegister()
    {
        UnsubscribeAll();
        shown = null;
    }

    public void Register()
    {
        if (!Enum.IsDefined(currencyType)) return;

        // Makes UpdateText write the first amount directly instead of counting from the previous
        // currency's.
        _isInitialized = false;
        shown = PDManager.Data.Currency.GetItem(currencyType);
        Subscribe(ItemSystem.ChangesOf(shown.Id), updateText);
        iconCurrency.Picture = ResourceManager.GetItemIcon(shown.Id);
        UpdateText();
    }

    void Count(float share)
    {
        // The last step takes the target itself, because the cast truncates: from 0 to 5, a share
        // of .5 gives 2.
        long value = share >= 1 ? countedTo : countedFrom + (long)((countedTo - countedFrom) * (double)share);
        if (value != _lastValue) Write(value);
    }

    void Write(long value)
    {
        _lastValue = value;
        if (shown is not null) textCurrency.WriteAmount(shown.SpecItem, value);
    }
}
