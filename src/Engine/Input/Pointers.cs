namespace Thornvale.Engine.Input;

public enum PointerAction { Down, Move, Up, Scroll }

/// <param name="Finger">0 is the mouse or the first finger.</param>
/// <param name="Position">In view units, from the lower left corner, y up.</param>
/// <param name="Amount">Notches of the wheel, up is positive.</param>
public readonly record struct PointerEvent(PointerAction Action, int Finger, Vector2 Position, float Amount = 0);

/// <summary>
/// What fingers and mouse did. The window (or a test) reports it between frames; the next frame finds it in <see cref="Events"/>,
/// in order, so that a press and its release within one frame are both seen.
/// </summary>
public sealed class PointerState
{
    readonly Dictionary<int, Vector2> down = [];
    List<PointerEvent> events = [];
    List<PointerEvent> incoming = [];

    public IReadOnlyList<PointerEvent> Events => events;

    /// <summary>Where the mouse is, pressed or not.</summary>
    public Vector2 Position { get; private set; }

    public bool IsAnyDown => down.Count > 0;

    /// <summary>A button is held, or this frame brought a press or a turn of the wheel.</summary>
    public bool IsInUse => IsAnyDown || events.Exists(static next => next.Action != PointerAction.Move);

    public void Report(PointerEvent next) => incoming.Add(next);

    internal void Step()
    {
        (events, incoming) = (incoming, events);
        incoming.Clear();
        foreach (var next in events)
        {
            if (next.Finger == 0) Position = next.Position;
            if (next.Action == PointerAction.Down) down[next.Finger] = next.Position;
            else if (next.Action == PointerAction.Up) down.Remove(next.Finger);
        }
    }
}
