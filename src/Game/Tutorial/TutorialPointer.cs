namespace Thornvale.Game.Tutorial;

/// <summary>The glowing frame around a highlighted control, and the arrow that points at its button.</summary>
public sealed class TutorialPointer : Component
{
    public enum eTutorialPointerDirection { UP = 0, DOWN = 1, LEFT = 2, RIGHT = 3 }

    /// <summary>The room that an arrow needs beside its control.</summary>
    const float ArrowRoom = 90;

    /// <summary>The largest distance between a button and the edge of its frame at which the arrow stands outside the frame.</summary>
    const float NearFrame = 56;

    /// <summary>The width of a column of side buttons, and the height of the controls below the columns.</summary>
    const float SideColumn = 120, BottomControls = 400;

    SceneObject goRootUp = null!, goRootDown = null!, goRootLeft = null!, goRootRight = null!, goCover = null!;
    Rect frame = null!, arrows = null!;

    /// <summary>Where the arrow points to.</summary>
    public eTutorialPointerDirection direction { get; set; } = eTutorialPointerDirection.DOWN;

    /// <summary>Fired on the shown arrow's animator, unless empty.</summary>
    public string animTrigger { get; set; } = "";

    public bool IsActivated => frame.Object.IsActiveSelf;

    static TutorialDialogueUI Dialogue => TutorialManager.UI.Dialogue;

    /// <summary>Frames a lifted element and points at its button, from a side that neither the view's edge nor the dialogue takes.</summary>
    /// <param name="element">In view units, like the button.</param>
    /// <param name="button">Null shows no arrow.</param>
    public void PointAt(Area element, Area? button)
    {
        var target = button ?? element;
        // A row has words above and below its button, so the arrow stands outside the frame where that is near.
        bool isNearTop = element.Max.Y - target.Max.Y < NearFrame, isNearBottom = target.Min.Y - element.Min.Y < NearFrame;
        if (isNearTop) target = target with { Max = target.Max with { Y = element.Max.Y } };
        if (isNearBottom) target = target with { Min = target.Min with { Y = element.Min.Y } };
        frame.Hang(Vector2.Zero, element.Center, element.Max - element.Min);
        arrows.Hang(Vector2.Zero, target.Center, target.Max - target.Min);
        direction = DirectionTo(target, prefersBelow: isNearBottom && !isNearTop);
        Activate();
        if (button is not null) return;

        HideArrow();
        if (Dialogue.HasTouchPanel) CoverElement();
    }

    public void Activate()
    {
        var arrow = direction switch
        {
            eTutorialPointerDirection.UP => goRootUp,
            eTutorialPointerDirection.DOWN => goRootDown,
            eTutorialPointerDirection.LEFT => goRootLeft,
            _ => goRootRight,
        };
        frame.Object.SetActive(true);
        arrow.SetActive(true);
        if (animTrigger.Length > 0) arrow.GetBelow<Animator>()?.Fire(animTrigger);
    }

    public void DeActivate()
    {
        frame.Object.SetActive(false);
        goCover.SetActive(false);
        HideArrow();
    }

    /// <summary>Leaves only the frame, for an element that is not to be clicked.</summary>
    public void HideArrow()
    {
        foreach (var arrow in (ReadOnlySpan<SceneObject>)[goRootUp, goRootDown, goRootLeft, goRootRight]) arrow.SetActive(false);
    }

    /// <summary>
    /// Makes a click within the frame count as a tap on the dialogue. The controls in an element that is only explained would otherwise
    /// open popups below the dimmer, or change what a later step relies on.
    /// </summary>
    public void CoverElement() => goCover.SetActive(true);

    public void OnClickCover() => Dialogue.OnClickPanel();

    protected override void Enabled() => DeActivate();

    protected override void Disabled() => DeActivate();

    static eTutorialPointerDirection DirectionTo(Area target, bool prefersBelow)
    {
        var sideways = target.Min.X > ArrowRoom ? eTutorialPointerDirection.RIGHT : eTutorialPointerDirection.LEFT;
        // The side buttons stand in columns, where an arrow from above or below would lie on a neighbour.
        bool isAtSide = target.Max.X < SideColumn || target.Min.X > Rendering.ViewSize.X - SideColumn;
        if (isAtSide && target.Min.Y > BottomControls && HasRoom(target.Center.Y, target.Center.Y)) return sideways;
        bool fitsAbove = HasRoom(target.Max.Y, target.Max.Y + ArrowRoom), fitsBelow = HasRoom(target.Min.Y - ArrowRoom, target.Min.Y);
        if (fitsBelow && (prefersBelow || !fitsAbove)) return eTutorialPointerDirection.UP;
        return fitsAbove ? eTutorialPointerDirection.DOWN : sideways;
    }

    static bool HasRoom(float bottom, float top) =>
        bottom >= 0 && top <= Rendering.ViewSize.Y && (Dialogue.IsDone || top < Dialogue.Box.Min.Y || bottom > Dialogue.Box.Max.Y);
}
