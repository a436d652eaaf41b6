namespace Thornvale.Game.Ui;

/// <summary>Asks for the player's name, and has the server set it. It has no look yet.</summary>
public sealed partial class PopupNickName : PopupBase
{
    /// <summary>Without the button, only a name closes it.</summary>
    public void SetCloseButtonActive(bool isActive) { }
}
