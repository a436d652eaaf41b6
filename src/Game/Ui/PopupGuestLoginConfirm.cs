namespace Thornvale.Game.Ui;

/// <summary>Tells what it means to play as a guest. It has no look yet.</summary>
public sealed partial class PopupGuestLoginConfirm : PopupBase
{
    /// <summary>Called with true when the player agrees, and with false when he doesn't.</summary>
    public Action<bool>? OnResultEvent { get; set; }

    public void SetMessage(string text) { }

    public void HideCancel() { }
}
