using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// A panel inside a popup or page. It is not on the popup stack, closes with its screen and by the back key, and takes no clicks
/// while it closes. Its animator, if it has one, needs the states "Open" and "Close". Overrides of <see cref="Disabled"/> call the base.
/// </summary>
public class SubPanel : Component
{
    const string OpenState = "Open", CloseState = "Close";

    /// <summary>Takes the name that a PopupFrame gives to its panel, which would otherwise go to the surrounding screen.</summary>
    protected Rect? rtContent = null;

    /// <summary>The view that holds the panel in the template. A modal panel moves out of it, but still closes with it.</summary>
    SceneObject? holder;

    /// <summary>Covers its whole screen, wherever the template put it. False leaves it in place: for drawers and tooltips.</summary>
    public bool IsModal { get; set; } = true;

    /// <summary>From <see cref="Hide"/> until it is deactivated.</summary>
    public float CloseSeconds { get; set; } = .2f;

    /// <summary>Raised when the closing animation has ended; not when the panel goes with its screen.</summary>
    public Callbacks Closed { get; set; } = new();

    /// <summary>False as soon as it starts to close.</summary>
    public bool IsOpen => Object.IsActive && !IsClosing;

    /// <summary>Stays true until the panel opens again.</summary>
    protected bool IsClosing { get; private set; }

    /// <summary>Also cancels a closing.</summary>
    public void Open()
    {
        StopRoutine(nameof(Close));
        SetClosing(false);
        if (IsModal) CoverScreen();
        Object.SetActive(true);
        InputManager.AddEscapeStack(Object, OnClickClose);
        if (Get<Animator>() is not { } animator) return;
        animator.Speed = 1;
        animator.Play(OpenState);
    }

    public virtual void Hide()
    {
        if (IsOpen) StartRoutine(Close(), nameof(Close));
    }

    /// <summary>The close button, the dimmer and the back key.</summary>
    public virtual void OnClickClose() => Hide();

    /// <summary>A link in a popup can change the view below an open panel.</summary>
    protected override void Update()
    {
        if (holder is { IsActive: false }) Object.SetActive(false);
    }

    protected override void Disabled()
    {
        InputManager.RemoveEscapeStack(Object);
        Object.SetActive(false);
    }

    void SetClosing(bool isSo) => Object.GetOrAdd<Group>().IsFrozen = IsClosing = isSo;

    void CoverScreen()
    {
        holder ??= Object.Parent;
        if ((Object.GetInParents<PopupBase>()?.Object ?? Object.GetInParents<TabContentBase>()?.Object) is not { } screen) return;
        Object.SetParent(screen, keepsWorldTransform: false);
        Object.SetLast();
        Object.Rect!.Fill();
    }

    IEnumerator<Pause> Close()
    {
        SetClosing(true);
        InputManager.RemoveEscapeStack(Object);
        if (Get<Animator>() is { } animator)
        {
            animator.Play(CloseState);
            // Slowed to last the whole closing, or an invisible panel would go on blocking clicks.
            animator.Speed = Math.Min(1, animator.StateLength / CloseSeconds);
        }
        yield return Pause.RealSeconds(CloseSeconds);
        Object.SetActive(false);
        Closed.Raise();
    }
}
