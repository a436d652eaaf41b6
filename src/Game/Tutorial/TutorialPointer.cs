using static Thornvale.Game.Tutorial.TutorialPointer.eTutorialPointerDirection;

namespace Thornvale.Game.Tutorial;

/// <summary>The glowing frame around a highlighted control, and the arrow that points at its button.</summary>
public sealed class TutorialPointer : Component
{
    public enum eTutorialPointerDirection { UP = 0, DOWN = 1, LEFT = 2, RIGHT = 3 }

    /// <summary>The room that an arrow needs around it, also to bounce, and how far it may reach into the box of a word.</summary>
    const float ArrowMargin = 14, Touching = 4;

    /// <summary>The largest distance between a button and the edge of its frame at which the arrow stands outside the frame.</summary>
    const float NearFrame = 56;

    /// <summary>The width of a column of side buttons, and the height of the controls below the columns.</summary>
    const float SideColumn = 120, BottomControls = 400;

    /// <summary>Where an arrow may stand beside the middle of its control, in shares of the control's size.</summary>
    static readonly float[] Shifts = [0, .12f, -.12f, .25f, -.25f];

    SceneObject goRootUp = null!, goRootDown = null!, goRootLeft = null!, goRootRight = null!, goCover = null!;
    Rect frame = null!, arrows = null!;

    /// <summary>Where the arrow points to.</summary>
    public eTutorialPointerDirection direction { get; set; } = DOWN;

    /// <summary>Fired on the shown arrow's animator, unless empty.</summary>
    public string animTrigger { get; set; } = "";

    public bool IsActivated => frame.Object.IsActiveSelf;

    /// <summary>The arrow of <see cref="direction"/>, shown or not.</summary>
    public SceneObject Arrow => direction switch
    {
        UP => goRootUp,
        DOWN => goRootDown,
        LEFT => goRootLeft,
        _ => goRootRight,
    };

    static TutorialDialogueUI Dialogue => TutorialManager.UI.Dialogue;

    /// <summary>Frames a lifted element and points at its button, from a side that neither the view's edge, the dialogue nor words take.</summary>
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
        FindSide(target, prefersBelow: isNearBottom && !isNearTop);
        Activate();
        if (button is not null) return;

        HideArrow();
        if (Dialogue.HasTouchPanel) CoverElement();
    }

    public void Activate()
    {
        frame.Object.SetActive(true);
        Arrow.SetActive(true);
        if (animTrigger.Length > 0) Arrow.GetBelow<Animator>()?.Fire(animTrigger);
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

    /// <summary>Only where words are on all sides does the arrow lie on some.</summary>
    void FindSide(Area target, bool prefersBelow)
    {
        // The side buttons stand in columns, where an arrow from above or below would lie on a neighbour.
        bool isAtSide = target.Max.X < SideColumn || target.Min.X > Rendering.ViewSize.X - SideColumn;
        ReadOnlySpan<eTutorialPointerDirection> sides =
            isAtSide && target.Min.Y > BottomControls ? [RIGHT, LEFT, DOWN, UP] : prefersBelow ? [UP, DOWN, RIGHT, LEFT] : [DOWN, UP, RIGHT, LEFT];
        foreach (float shift in Shifts)
            foreach (var side in sides)
                if (Fits(side, shift) && !LiesOnWords()) return;
        foreach (var side in sides)
            if (Fits(side, shift: 0)) return;

        bool Fits(eTutorialPointerDirection side, float shift)
        {
            direction = side;
            arrows.Hang(Vector2.Zero, target.Center + target.Size * shift * (side is UP or DOWN ? Vector2.UnitX : Vector2.UnitY), target.Size);
            var place = Arrow.Rect!.InWorld.Grown(new Vector2(ArrowMargin));
            return Rendering.View.Contains(place) && (Dialogue.IsDone || !Dialogue.Box.Overlaps(place));
        }
    }

    bool LiesOnWords()
    {
        var (place, layer) = (Arrow.Rect!.InWorld.Grown(new Vector2(-Touching)), Object.Canvas);
        foreach (var label in Loop.Current.Scene.Root.GetAllBelow<Label>())
        {
            var covered = label.Lines.Transform(label.Object.World).Intersect(place);
            if (covered.IsEmpty) continue;
            // Other screens may hide the words. The lifted control is above them all.
            if (label.Object.Canvas == layer || Loop.Current.Touches.FindSeen(covered.Center, ignored: layer) == label.Object) return true;
        }
        return false;
    }
}
