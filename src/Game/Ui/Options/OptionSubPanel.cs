namespace Thornvale.Game.Ui.Options;

/// <summary>A panel over the account page. The back key closes it before the popup.</summary>
public abstract class OptionSubPanel : Component
{
    public void Hide() => Object.SetActive(false);

    protected override void Enabled() => InputManager.AddEscapeStack(Object, Hide);

    protected override void Disabled() => InputManager.RemoveEscapeStack(Object);
}
