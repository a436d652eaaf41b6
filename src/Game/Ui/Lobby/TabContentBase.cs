/*
 * Opens and closes a page with the transition that animType selects. Slide moves the panel up from
 * y -500 to 0 and hides the page at once on closing, while Animator fires a message on closing and
 * hides the page after the set duration. With None, this base class leaves the object active on
 * closing. Both directions also switch the back panel's button and the escape entry, and Open has
 * to undo the freeze and the pending hide that a close leaves behind.
 */
namespace Thornvale.Game.Ui.Lobby;

/// <summary>Base class of the bottom bar's pages. Subclasses extend <see cref="Open"/> and <see cref="Close"/>.</summary>
public class TabContentBase : Component
{
    public enum eAnimType { None = 0, Slide = 1, Animator = 2 }

    public const float SHOW_TAB_CONTENT_START_Y = -500;

    const float SlideTime = .4f;
    const string HideTween = "HideAnimator";

    // Set by the template.
    public eTabMenuType type = eTabMenuType.NONE;
    public eAnimType animType = eAnimType.Animator;
    public string animatorMessage = "Close";
    public float duration = .2f;
    public Rect rtContent = null!;
    public SceneObject? goBackPanel;

    public eTabMenuType Type => type;

    Animator? animator => Get<Animator>();

    TweenId Hiding => new(HideTween, Id);

    public virtual void Open()
    {
        // Switching off first gives a page that is still active, such as one in its closing
        // animation, a fresh activation.
        Object.SetActive(false);
        Object.SetActive(true);
        Object.GetOrAdd<Group>().IsFrozen = false;
        if (animType == eAnimType.Slide) ShowSlide();
        else if (animType == eAnimType.Animator) ShowAnimator();
        SetBackPanel(true);
        // Escape resets the tab bar instead of closing this page directly, so the bar's own state
        // changes too.
        if (LobbyUI.BottomTab is { } bar) InputManager.AddEscapeStack(Object, bar.ResetTab);
    }

    /// <summary>Called on every built page whenever any page opens or closes, also on those that are already closed.</summary>
    public virtual void Close()
    {
        if (animType == eAnimType.Animator) HideAnimator();
        else if (animType == eAnimType.Slide) CloseComplete();
        SetBackPanel(false);
        InputManager.RemoveEscapeStack(Object);
    }

    public virtual void CloseComplete() => Object.SetActive(false);

    void ShowSlide()
    {
        SoundManager.PlaySFX(SFX.sfx_popup);
        Tweens.KillOf(rtContent);
        SetHeight(rtContent, SHOW_TAB_CONTENT_START_Y);
        Tweens.Number(rtContent, SHOW_TAB_CONTENT_START_Y, 0, SlideTime, SetHeight).Ease(Ease.OutBack).RealTime();
    }

    void ShowAnimator()
    {
        SoundManager.PlaySFX(SFX.sfx_popup);
        // A page reopened before duration has passed would otherwise be deactivated by the hide of
        // its last close.
        Tweens.Kill(Hiding);
    }

    void HideAnimator()
    {
        Object.GetOrAdd<Group>().IsFrozen = true;
        animator?.Fire(animatorMessage);
        // Close can come again while a hide is pending; the shared key keeps it to one per page.
        Tweens.Call(duration, CloseComplete).Replaces(Hiding).RealTime();
    }

    void SetBackPanel(bool isEnabled)
    {
        if (goBackPanel?.Get<Button>() is { } button) button.IsEnabled = isEnabled;
    }

    static void SetHeight(Rect panel, float y) => panel.AnchoredPosition = new Vector2(0, y);
}
