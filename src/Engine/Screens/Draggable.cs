/*
 * Moves its object by the pointer's steps and reports to listeners. Started and Ended follow press
 * and release, so they are raised even without a drag.
 */
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>Follows the pointer while dragged. Touches pass through it during the drag.</summary>
public class Draggable : Control, IPressed, IDragged
{
    public Callbacks<Draggable> Started { get; set; } = new();
    public Callbacks<Draggable> Moved { get; set; } = new();
    public Callbacks<Draggable> Ended { get; set; } = new();

    void IPressed.Press(Touch touch) => Started.Raise(this);

    void IPressed.Release(Touch touch) => Ended.Raise(this);

    void IDragged.StartDrag(Touch touch) => LetTouchesThrough(true);

    void IDragged.Drag(Touch touch)
    {
        var scale = Object.Parent?.WorldScale ?? Vector3.One;
        // Position is relative to the parent, so a step of 10 under a parent scaled by 2 adds 5.
        Object.Position += new Vector3(touch.Step / new Vector2(scale.X, scale.Y), 0);
        Moved.Raise(this);
    }

    void IDragged.EndDrag(Touch touch) => LetTouchesThrough(false);

    /// <summary>
    /// Disabling in mid-drag must also make the group take touches again.
    /// </summary>
    protected override void Disabled() => LetTouchesThrough(false);

    void LetTouchesThrough(bool isMoving) => Object.GetOrAdd<Group>().TakesTouches = !isMoving;
}
