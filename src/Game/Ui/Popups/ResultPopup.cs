namespace Thornvale.Game.Ui.Popups;

/// <summary>Base class of popups that show a result and run the caller's follow-up when they are closed.</summary>
public abstract class ResultPopup : PopupBase
{
    protected Action? CloseAction { get; set; }

    /// <summary>Runs once, as soon as the player closes the popup.</summary>
    public void AddCloseAction(Action action) => CloseAction += action;

    public override void Show()
    {
        base.Show();
        CloseAction = null;
    }

    public override void OnClickClose() => CloseBy(base.OnClickClose);

    protected void CloseBy(Action close)
    {
        // Cleared first, because an action may open the popup again.
        var actions = CloseAction;
        CloseAction = null;
        close();
        actions?.Invoke();
    }
}
