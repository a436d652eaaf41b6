namespace Thornvale.Game.Ui.Widgets;

/// <summary>Makes the button on the same object show the coming-soon toast.</summary>
public sealed class ComingSoonButton : Component
{
    const string Message = "Button_ComingSoon";

    public static void Tell() => PopupManager.ShowToast(Message.Localize());

    protected override void Created() => Get<Button>()?.Clicked.Add(ShowMessage);

    public void ShowMessage() => Tell();
}
