using Thornvale.Engine.Drawing;
using Thornvale.Engine.Input;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>
/// Dispatches pointer events to UI elements. Each event is hit-tested against the current state, so a popup opened by an earlier event of
/// the same frame already covers what is below it.
/// </summary>
public sealed class TouchScreen
{
    /// <summary>Elements narrower than this may be skipped by a quick finger.</summary>
    const float CrossingStep = 16;

    /// <summary>A pressed element shrinks, so a finger within this distance of its edge has not left it.</summary>
    const float Clinging = 12;

    /// <summary>A pressable element as high as this is a backdrop, not a control.</summary>
    const float BackdropHeight = 640;

    /// <summary>PERF: the frames after which a mouse at rest notices what has moved under it.</summary>
    const int HoverEvery = Loop.FramesPerSecond / 10;

    readonly List<Touch> touches = [];
    readonly List<(Canvas Canvas, Camera Viewer)> canvases = []; // the topmost is last
    int rested; // the frames since the mouse has moved, or looked again

    internal TouchScreen() { }

    /// <summary>How far the pointer moves before a press becomes a drag, in pixels of the window.</summary>
    public float DragThreshold { get; set; } = 14;

    /// <summary>Of the monitor; set by the window.</summary>
    public float DotsPerInch { get; set; } = 96;

    /// <summary>The mouse is over the window; set by the window.</summary>
    public bool HasMouse { get; set; }

    /// <summary>The control under the mouse, or null. Backdrops that merely close a screen do not count.</summary>
    public SceneObject? Hovered { get; private set; }

    /// <summary>The receiver of typed text.</summary>
    public IFocused? Focus
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            var before = field;
            field = value;
            before?.LoseFocus();
            value?.GainFocus();
        }
    }

    /// <summary>The uppermost element at a place of the view that takes touches.</summary>
    public SceneObject? Find(Vector2 position)
    {
        CollectCanvases();
        var exact = Find(position, isGenerous: false);
        if (exact is not null && Handler<IPressed>(exact) is not null) return exact;
        // A touch near a small control, and on nothing else pressable, goes to that control.
        var near = Find(position, isGenerous: true);
        return near is not null && Handler<IPressed>(near) is not null ? near : exact;
    }

    /// <summary>The uppermost element that shows something at a place of the view.</summary>
    public SceneObject? FindSeen(Vector2 position, Canvas? ignored = null)
    {
        CollectCanvases();
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (!ReferenceEquals(canvases[i].Canvas, ignored) && canvases[i].Canvas.FindSeen(OnSheet(canvases[i].Viewer, position)) is { } found) return found;
        return null;
    }

    internal void Step()
    {
        foreach (var next in Loop.Current.Pointers.Events)
        {
            if (next.Action == PointerAction.Scroll)
            {
                Turn(next);
                continue;
            }

            var touch = Of(next.Finger);
            touch.Step = next.Position - touch.Position;
            touch.Position = next.Position;
            switch (next.Action)
            {
                case PointerAction.Down: Land(touch); break;
                case PointerAction.Move when touch.IsDown: Move(touch); break;
                case PointerAction.Up when touch.IsDown: Lift(touch); break;
            }
        }

        foreach (var touch in touches)
            if (touch is { IsDown: true, Pressed: { IsActive: true } pressed }) Tell(pressed, touch, static (IPressed on, Touch t) => on.Hold(t));
        if (HasMouse && Loop.Current.Pointers.Events.Count == 0 && ++rested < HoverEvery) return;
        rested = 0;
        Hovered = HasMouse ? FindHovered() : null;
    }

    static float PixelsPerUnit => Loop.Current.Rendering.Screen is { } screen ? screen.ViewPixels.X / Rendering.ViewSize.X : 1;

    SceneObject? FindHovered()
    {
        if (Of(0).IsDragging || Find(Loop.Current.Pointers.Position) is not { } found) return null;
        return Handler<IPressed>(found) is { Rect.Height: < BackdropHeight } control ? control : null;
    }

    void Land(Touch touch)
    {
        if (touch.IsDown) Lift(touch);
        touch.IsDown = true;
        touch.IsSpent = false;
        touch.Start = touch.Position;
        touch.Step = Vector2.Zero;
        touch.Dragged = touch.Crossed = touch.Pressed = null;
        touch.Hit = Find(touch.Position);
        if (Focus is { } focus && !IsOn(touch.Hit, focus)) Focus = null;
        if (touch.Hit is null) return;

        for (var node = touch.Hit; node is not null; node = node.Parent)
            if (Has<IDragged>(node)) Tell(node, touch, static (IDragged on, Touch t) => on.Catch(t));
        if (!touch.IsSpent) touch.Pressed = Handler<IPressed>(touch.Hit);
        if (touch.Pressed is { } pressed) Tell(pressed, touch, static (IPressed on, Touch t) => on.Press(t));
        Cross(touch, touch.Hit);
    }

    void Move(Touch touch)
    {
        FollowCrossings(touch);
        if (touch.Dragged is { } dragged)
        {
            if (dragged.IsActive) Tell(dragged, touch, static (IDragged on, Touch t) => on.Drag(t));
            else touch.Dragged = null;
            return;
        }

        if (touch.Way.Length() * PixelsPerUnit > DragThreshold && StartDrag(touch)) return;
        if (touch.Pressed is { } pressed && !IsOver(touch, pressed)) EndPress(touch);
    }

    bool StartDrag(Touch touch)
    {
        for (var node = touch.Hit; node is not null; node = node.Parent)
        {
            if (!node.IsActive || !Wants(node, touch)) continue;
            if (!ReferenceEquals(node, touch.Pressed)) EndPress(touch);
            touch.Dragged = node;
            Tell(node, touch, static (IDragged on, Touch t) => on.StartDrag(t));
            Tell(node, touch, static (IDragged on, Touch t) => on.Drag(t));
            return true;
        }
        return false;
    }

    void Lift(Touch touch)
    {
        var pressed = touch.Pressed;
        var dragged = touch.Dragged;
        EndPress(touch);
        // Tested only now, because the release may have covered it.
        if (pressed is { IsActive: true } && IsOver(touch, pressed)) Tell(pressed, touch, static (IPressed on, Touch t) => on.Click(t));
        if (dragged is { IsActive: true }) Tell(dragged, touch, static (IDragged on, Touch t) => on.EndDrag(t));
        Cross(touch, null);
        touch.IsDown = false;
        touch.Hit = touch.Dragged = null;
    }

    static void EndPress(Touch touch)
    {
        var pressed = touch.Pressed;
        touch.Pressed = null;
        if (pressed is { IsActive: true }) Tell(pressed, touch, static (IPressed on, Touch t) => on.Release(t));
    }

    void Turn(PointerEvent wheel)
    {
        for (var node = Find(wheel.Position); node is not null; node = node.Parent)
            foreach (var component in node.ComponentList)
                if (component is IWheeled wheeled && component.IsRunning && wheeled.Wheel(wheel.Amount, wheel.Position)) return;
    }

    bool IsOver(Touch touch, SceneObject pressed)
    {
        var found = Find(touch.Position);
        for (var node = found; node is not null; node = node.Parent)
            if (ReferenceEquals(node, pressed)) return true;
        if (found is not null && Handler<IPressed>(found) is not null) return false;
        return pressed.Rect is { TakesTouches: true } rect && pressed.Canvas?.Viewer is { } viewer
            && rect.Local.Grown(new Vector2(Clinging)).Contains(rect.ToLocal(OnSheet(viewer, touch.Position)))
            && (found is null || IsBehind(found, pressed));
    }

    /// <summary>An ancestor counts as behind the element; anything else covers it.</summary>
    static bool IsBehind(SceneObject found, SceneObject pressed)
    {
        for (var node = pressed; node is not null; node = node.Parent)
            if (ReferenceEquals(node, found)) return true;
        return false;
    }

    void FollowCrossings(Touch touch)
    {
        float length = touch.Step.Length();
        if (touch.Crossed is not null && length > CrossingStep)
        {
            int steps = (int)(length / CrossingStep);
            var from = touch.Position - touch.Step;
            for (int i = 1; i <= steps; i++) Cross(touch, Find(from + touch.Step * i / (steps + 1)));
        }
        Cross(touch, Find(touch.Position));
    }

    static void Cross(Touch touch, SceneObject? found)
    {
        var now = found is null ? null : Handler<ICrossed>(found);
        if (ReferenceEquals(now, touch.Crossed)) return;
        var before = touch.Crossed;
        touch.Crossed = now;
        if (before is { IsActive: true }) Tell(before, touch, static (ICrossed on, Touch t) => on.Leave(t));
        if (now is not null) Tell(now, touch, static (ICrossed on, Touch t) => on.Enter(t));
    }

    SceneObject? Find(Vector2 position, bool isGenerous)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].Canvas.Find(OnSheet(canvases[i].Viewer, position), isGenerous) is { } found) return found;
        return null;
    }

    void CollectCanvases()
    {
        canvases.Clear();
        foreach (var visual in Loop.Current.Rendering.Visuals)
            if (visual is Canvas canvas && canvas.Viewer is { } viewer) canvases.Add((canvas, viewer));
        // Insertion sort is stable, which keeps the drawing order of equal canvases.
        for (int i = 1; i < canvases.Count; i++)
        {
            var next = canvases[i];
            int at = i;
            for (; at > 0 && IsAbove(canvases[at - 1], next); at--) canvases[at] = canvases[at - 1];
            canvases[at] = next;
        }
    }

    static bool IsAbove((Canvas Canvas, Camera Viewer) a, (Canvas Canvas, Camera Viewer) b)
    {
        if (a.Viewer.Depth != b.Viewer.Depth) return a.Viewer.Depth > b.Viewer.Depth;
        return a.Canvas.SortingLayer != b.Canvas.SortingLayer ? a.Canvas.SortingLayer > b.Canvas.SortingLayer : a.Canvas.Order > b.Canvas.Order;
    }

    static Vector2 OnSheet(Camera viewer, Vector2 position)
    {
        var point = viewer.FromView(position, 0);
        return new Vector2(point.X, point.Y);
    }

    /// <summary>The nearest element at or above the hit that handles such events, unless an ancestor is frozen.</summary>
    static SceneObject? Handler<T>(SceneObject found) where T : class
    {
        SceneObject? handler = null;
        for (var node = found; node is not null; node = node.Parent)
        {
            if (node.Rect?.Group is { IsRunning: true, IsFrozen: true }) return null;
            if (handler is null && Has<T>(node)) handler = node;
        }
        return handler;
    }

    static bool Has<T>(SceneObject node) where T : class
    {
        foreach (var component in node.ComponentList)
            if (component is T && component.IsRunning) return true;
        return false;
    }

    static bool Wants(SceneObject node, Touch touch)
    {
        if (node.Rect?.Group is { IsRunning: true, IsFrozen: true }) return false;
        foreach (var component in node.ComponentList)
            if (component is IDragged dragged && component.IsRunning && dragged.WantsDrag(touch)) return true;
        return false;
    }

    static bool IsOn(SceneObject? hit, IFocused focus)
    {
        for (var node = hit; node is not null; node = node.Parent)
            foreach (var component in node.ComponentList)
                if (ReferenceEquals(component, focus)) return true;
        return false;
    }

    static void Tell<T>(SceneObject node, Touch touch, Action<T, Touch> what) where T : class
    {
        // Handlers may add or remove components, and switch their own object off.
        for (int i = 0; i < node.ComponentList.Count; i++)
        {
            if (node.ComponentList[i] is not T handler || !node.ComponentList[i].IsRunning) continue;
            try
            {
                what(handler, touch);
            }
            catch (Exception error)
            {
                Log.Error($"A touch of {node.ComponentList[i]}", error);
            }
        }
    }

    Touch Of(int finger)
    {
        foreach (var touch in touches)
            if (touch.Finger == finger) return touch;
        var made = new Touch(finger);
        touches.Add(made);
        return made;
    }
}

/// <summary>For components that receive typed text.</summary>
public interface IFocused
{
    void GainFocus();
    void LoseFocus();
}
