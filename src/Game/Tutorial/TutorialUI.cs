using static Thornvale.Game.Tutorial.TutorialPointer;

namespace Thornvale.Game.Tutorial;

/// <summary>
/// The tutorial layer: above all stacked popups, below toasts and the popups of the network. A touch goes to a lifted control first,
/// then to the dialogue, and is otherwise blocked.
/// </summary>
public sealed class TutorialUI : Component
{
    const float FadeSeconds = .5f;

    /// <summary>The room that an arrow needs beside its control.</summary>
    const float ArrowRoom = 90;

    /// <summary>The largest distance between a button and the edge of its frame at which the arrow stands outside the frame.</summary>
    const float NearFrame = 56;

    /// <summary>The width of a column of side buttons, and the height of the controls below the columns.</summary>
    const float SideColumn = 120, BottomControls = 400;

    readonly List<TutorialPointer> pointers = [];
    Image dimmedPanel = null!;
    SceneObject blockPanel = null!, tutorialPanel = null!;
    TutorialDialogueUI dialogueUI = null!;
    float dimmedOriginAlpha;

    /// <summary>The parent of lifted controls.</summary>
    public SceneObject TutorialPanel => tutorialPanel;

    public TutorialDialogueUI Dialogue => dialogueUI;

    public bool IsBlocking => blockPanel.IsActive;

    public void Show()
    {
        Dialogue.Hide();
        Object.SetActive(true);
        SetDimmed(false);
        SetTutorialPanelBlock(true);
    }

    public void Hide()
    {
        Dialogue.Hide();
        SetDimmed(false);
        Object.SetActive(false);
    }

    /// <summary>The dimmer fades in, and disappears at once.</summary>
    public void SetDimmed(bool isActive)
    {
        if (dimmedPanel.Object.IsActiveSelf == isActive) return;

        dimmedPanel.Object.SetActive(isActive);
        Tweens.KillOf(dimmedPanel);
        dimmedPanel.Alpha = 0;
        if (isActive) Tweens.Number(dimmedPanel, 0, dimmedOriginAlpha, FadeSeconds, static (image, alpha) => image.Alpha = alpha).RealTime();
    }

    /// <summary>Whether touches outside the lifted controls are swallowed.</summary>
    public void SetTutorialPanelBlock(bool isActive) => blockPanel.SetActive(isActive);

    /// <summary>Frames a lifted element and points at its button, from a side that neither the view's edge nor the dialogue takes.</summary>
    /// <param name="button">Null shows no arrow.</param>
    public TutorialPointer PointAt(Area element, Area? button)
    {
        var pointer = pointers.Find(static pointer => !pointer.IsActivated);
        if (pointer is null) pointers.Add(pointer = Templates.Build<TutorialPointer>(Object));

        var target = button ?? element;
        // A row has words above and below its button, so the arrow stands outside the frame where that is near.
        bool isNearTop = element.Max.Y - target.Max.Y < NearFrame, isNearBottom = target.Min.Y - element.Min.Y < NearFrame;
        if (isNearTop) target = target with { Max = target.Max with { Y = element.Max.Y } };
        if (isNearBottom) target = target with { Min = target.Min with { Y = element.Min.Y } };
        pointer.direction = DirectionTo(target, prefersBelow: isNearBottom && !isNearTop);
        pointer.Place(element, target);
        pointer.Activate();
        if (button is null) pointer.HideArrow();
        if (button is null && Dialogue.HasTouchPanel) pointer.CoverElement();
        return pointer;
    }

    protected override void Created() => dimmedOriginAlpha = dimmedPanel.Alpha;

    eTutorialPointerDirection DirectionTo(Area target, bool prefersBelow)
    {
        var sideways = target.Min.X > ArrowRoom ? eTutorialPointerDirection.RIGHT : eTutorialPointerDirection.LEFT;
        // The side buttons stand in columns, where an arrow from above or below would lie on a neighbour.
        bool isAtSide = target.Max.X < SideColumn || target.Min.X > Rendering.ViewSize.X - SideColumn;
        if (isAtSide && target.Min.Y > BottomControls && HasRoom(target.Center.Y, target.Center.Y)) return sideways;
        bool fitsAbove = HasRoom(target.Max.Y, target.Max.Y + ArrowRoom), fitsBelow = HasRoom(target.Min.Y - ArrowRoom, target.Min.Y);
        if (fitsBelow && (prefersBelow || !fitsAbove)) return eTutorialPointerDirection.UP;
        return fitsAbove ? eTutorialPointerDirection.DOWN : sideways;
    }

    bool HasRoom(float bottom, float top) =>
        bottom >= 0 && top <= Rendering.ViewSize.Y && (Dialogue.IsDone || top < Dialogue.Box.Min.Y || bottom > Dialogue.Box.Max.Y);
}
