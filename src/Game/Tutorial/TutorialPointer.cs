namespace Thornvale.Game.Tutorial;

/// <summary>The glowing frame around a highlighted control, and the arrow that points at its button.</summary>
public sealed class TutorialPointer : Component
{
    public enum eTutorialPointerDirection { UP = 0, DOWN = 1, LEFT = 2, RIGHT = 3 }

    SceneObject goRootUp = null!, goRootDown = null!, goRootLeft = null!, goRootRight = null!, goCover = null!;
    Rect frame = null!, arrows = null!;

    /// <summary>Where the arrow points to.</summary>
    public eTutorialPointerDirection direction { get; set; } = eTutorialPointerDirection.DOWN;

    /// <summary>Fired on the shown arrow's animator, unless empty.</summary>
    public string animTrigger { get; set; } = "";

    public bool IsActivated => frame.Object.IsActiveSelf;

    /// <param name="framed">In view units.</param>
    /// <param name="pointedAt">The button within it.</param>
    public void Place(Area framed, Area pointedAt)
    {
        frame.Hang(Vector2.Zero, framed.Center, framed.Max - framed.Min);
        arrows.Hang(Vector2.Zero, pointedAt.Center, pointedAt.Max - pointedAt.Min);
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

    public void OnClickCover() => TutorialManager.UI.Dialogue.OnClickPanel();

    protected override void Enabled() => DeActivate();

    protected override void Disabled() => DeActivate();
}
