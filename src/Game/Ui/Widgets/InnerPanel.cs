namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// A panel that lies within another screen, not on the stack of popups, and goes with it. Its animator has the states "Open" and
/// "Close". Opened again while it closes, it stays.
/// </summary>
public abstract class InnerPanel : Component
{
    const string Opening = "Open", Closing = "Close";

    bool closable = true;

    /// <summary>From the press until it is switched off.</summary>
    protected abstract float CloseSeconds { get; }

    protected override void Disabled()
    {
        InputManager.RemoveEscapeStack(Object);
        Object.SetActive(false);
    }

    public void Hide()
    {
        if (closable && IsRunning) StartRoutine(Close(), nameof(Close));
    }

    protected void Open()
    {
        StopRoutine(nameof(Close));
        closable = true;
        Object.SetActive(true);
        InputManager.AddEscapeStack(Object, Hide);
        Get<Animator>()?.Play(Opening);
    }

    IEnumerator<Pause> Close()
    {
        closable = false;
        InputManager.RemoveEscapeStack(Object);
        Get<Animator>()?.Play(Closing);
        yield return Pause.RealSeconds(CloseSeconds);
        Object.SetActive(false);
    }
}
