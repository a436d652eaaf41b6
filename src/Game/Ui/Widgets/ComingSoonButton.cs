using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Makes the button on the same object show a toast that its content is not available.</summary>
[PublicAPI]
public sealed class ComingSoonButton : Component
{
    const string Message = "Button_ComingSoon";

    protected override void Created() => Get<Button>()?.Clicked.Add(ShowMessage);

    public void ShowMessage() => PopupManager.ShowToast(Message.Localize());
}
