namespace Thornvale.Game.Ui.Widgets;

/// <summary>Makes the button beside it say that what it leads to is still to come.</summary>
public sealed class ComingSoonButton : Component
{
    const string Message = "Button_ComingSoon";

    public static void Tell() => PopupManager.ShowToast(Message.Localize());

    protected override void Created() => Get<Button>()?.Clicked.Add(ShowMessage);

    public void ShowMessage() => Tell();
}
