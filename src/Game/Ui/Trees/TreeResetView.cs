/*
 * Runs the reset panel of a tree. UpdateView draws price, refund and button look; OnClickReset
 * checks gems and refund again and starts Reset, which awaits the subclass's Request. Only a
 * granted request leads to the toast, OnReset and closing.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Trees;

/// <summary>Offers to reset a tree for gems, and refunds its points once the server has charged the price.</summary>
public abstract class TreeResetView : SubPanel
{
    protected Label txtPointToReturn = null!, txtNeedGem = null!;
    protected SceneObject buttonOn = null!, buttonOff = null!;

    protected TreeResetView() => CloseSeconds = .3f;

    /// <summary>Called after a successful reset.</summary>
    public Action? OnReset { get; set; }

    protected abstract int Price { get; }
    protected abstract int PointsToReturn { get; }
    protected abstract string DoneText { get; }

    bool CanPay => ItemSystem.GetAmount((int)eCurrencyType.GEM) >= Price;

    public virtual void UpdateView()
    {
        txtNeedGem.Text = Utils.GetThousandCommaText(Price);
        txtNeedGem.Color = CanPay ? Color.White : Facade.COLOR_CURRENCY_LACK;
        txtPointToReturn.Text = PointsToReturn.ToString();
        buttonOn.SetActive(CanPay && PointsToReturn > 0);
        // Reads the flag set on the line above, so the two must stay in this order.
        buttonOff.SetActive(!buttonOn.IsActiveSelf);
    }

    public virtual void OnClickReset()
    {
        // The gem check comes first, so a player short of gems with nothing to refund sees the gem
        // toast.
        if (!CanPay) PopupManager.ShowToast("Currency_Lack_GEM".Localize());
        else if (PointsToReturn <= 0) PopupManager.ShowToast("TreeReset_Nothing".Localize());
        else _ = Reset();
    }

    /// <returns>False if the server refused.</returns>
    protected abstract GameTask<bool> Request();

    async GameTask Reset()
    {
        // A refusal leaves the panel open and OnReset uncalled.
        if (!await Request()) return;

        PopupManager.ShowToast(DoneText.Localize());
        OnReset?.Invoke();
        OnClickClose();
    }
}
