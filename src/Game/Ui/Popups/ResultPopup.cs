namespace Thornvale.Game.Ui.Popups;

/// <summary>Shows what something has brought. Whoever opened it may go on once the player has seen it.</summary>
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

    public override void OnClickClose()
    {
        // Taken out first: one of them may open the popup again.
        var actions = CloseAction;
        CloseAction = null;
        base.OnClickClose();
        actions?.Invoke();
    }
}
