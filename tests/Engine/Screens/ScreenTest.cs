/*
 * Gives screen tests a canvas with a camera, a way to place rectangles on it and simulated
 * fingers. Positions passed to the pointer methods use the same units as elements placed straight
 * on Sheet.
 */
using Thornvale.Engine.Input;

namespace Thornvale.Engine.Tests.Screens;

/// <summary>A canvas with a camera and a simulated pointer.</summary>
public abstract class ScreenTest : LoopTest
{
    protected ScreenTest()
    {
        Canvas.MakeCamera();
        Sheet = Canvas.Make("Sheet").Object;
    }

    protected SceneObject Sheet { get; }

    /// <summary>An element with its lower left corner at a place of the parent.</summary>
    protected Rect Add(float x, float y, float width, float height, Rect? parent = null, string name = "Box")
    {
        var rect = New(name, parent?.Object ?? Sheet).Add<Rect>();
        // Both anchors sit in the parent's lower left corner, so the offsets are the corners
        // themselves and the size does not follow the parent.
        rect.Stretch(Vector2.Zero, Vector2.Zero, new Vector2(x, y), new Vector2(x + width, y + height));
        return rect;
    }

    protected void Down(float x, float y, int finger = 0) => Report(PointerAction.Down, x, y, finger);
    protected void Move(float x, float y, int finger = 0) => Report(PointerAction.Move, x, y, finger);
    protected void Up(float x, float y, int finger = 0) => Report(PointerAction.Up, x, y, finger);

    protected void Tap(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }

    void Report(PointerAction action, float x, float y, int finger)
    {
        Loop.Pointers.Report(new PointerEvent(action, finger, new Vector2(x, y)));
        // One step per event, so that a press, each move and the lift are handled in frames of
        // their own.
        Step();
    }
}
