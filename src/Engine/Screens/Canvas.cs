using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>
/// A tree of UI elements as large as the view, drawn in tree order: parents first, later siblings on top. Canvases are sorted by
/// <see cref="Visual.Order"/>. A nested canvas is sorted on its own.
/// </summary>
public sealed class Canvas : Visual
{
    const float HoverHighlight = .16f;

    Camera? camera;
    DrawList list = null!;
    Camera viewer = null!;

    public Canvas() => Layer = Rendering.ScreenLayer;

    /// <summary>The only camera that draws this canvas. If null, every camera that sees its layer draws it.</summary>
    public Camera? Camera
    {
        get => camera;
        set
        {
            camera = value;
            if (value != null) value.IsReserved = true;
        }
    }

    /// <summary>Needs no camera: it stays visible while all of them are off.</summary>
    public bool IsOnTop
    {
        get => Layer == Rendering.TopLayer;
        set
        {
            Layer = value ? Rendering.TopLayer : Rendering.ScreenLayer;
            if (value) _ = Object.Loop.Rendering.TopCamera;
        }
    }

    /// <summary>Makes an object with a rectangle and a canvas.</summary>
    public static Canvas Make(string name, SceneObject? parent = null)
    {
        var canvas = new SceneObject(name, parent);
        canvas.Add<Rect>();
        return canvas.Add<Canvas>();
    }

    /// <summary>Creates an orthographic camera for all canvases without their own. Its world and view coordinates are equal.</summary>
    public static Camera MakeCamera(string name = "Screen camera", SceneObject? parent = null)
    {
        var made = new SceneObject(name, parent).Add<Camera>();
        made.Sees = Rendering.ScreenLayer;
        made.Depth = 100;
        return made;
    }

    /// <summary>The camera that currently draws it, the topmost of several, or null.</summary>
    internal Camera? Viewer
    {
        get
        {
            Camera? found = null;
            foreach (var next in Object.Loop.Rendering.Cameras)
                if (next.IsOn && IsSeenBy(next) && (found is null || next.Depth > found.Depth)) found = next;
            return found;
        }
    }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is not { } rect) throw new InvalidOperationException($"{this} needs an object with a Rect.");
        rect.Canvas = this;
        rect.StayHome();
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (!IsSeenBy(camera)) return;
        this.list = list;
        viewer = camera;
        Draw(Object, 1, ViewOf(camera));
        list.Opacity = 1;
    }

    /// <summary>The part of the canvas that a camera shows.</summary>
    internal static Area ViewOf(Camera camera)
    {
        var from = camera.FromView(Vector2.Zero, 0);
        var to = camera.FromView(Rendering.ViewSize, 0);
        return new Area(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y));
    }

    bool IsSeenBy(Camera other) => Layer.Meets(other.Sees) && (camera == null ? !other.IsReserved : ReferenceEquals(camera, other));

    void Draw(SceneObject node, float alpha, in Area visible)
    {
        bool isHovered = ReferenceEquals(node, Object.Loop.Touches.Hovered);
        if (isHovered) list.Highlight = HoverHighlight;
        DrawBranch(node, alpha, visible);
        if (isHovered) list.Highlight = 0;
    }

    void DrawBranch(SceneObject node, float alpha, in Area visible)
    {
        var shown = visible;
        bool clips = false;
        if (node.Rect is { } rect)
        {
            if (!rect.SubtreeBounds.Transform(node.World).Overlaps(visible)) return;
            if (rect.Group is { IsRunning: true } group)
            {
                alpha *= group.Alpha;
                if (alpha <= 0) return;
                if (group.Clips)
                {
                    clips = true;
                    shown = rect.InWorld.Intersect(visible);
                    if (shown.IsEmpty) return;
                }
            }
        }

        list.Opacity = alpha;
        DrawOwn(node);
        if (node.ChildList.Count == 0) return;
        if (clips) PushClip(shown);
        var children = node.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is { IsActive: true, Rect: not { Canvas: not null } } child) Draw(child, alpha, shown);
        if (!clips) return;
        list.PopClip();
        list.Opacity = alpha;
        if (node.Get<ScrollView>() is { IsRunning: true } scroll) scroll.DrawIndicator(list);
    }

    void DrawOwn(SceneObject node)
    {
        var components = node.ComponentList;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Visual { IsRunning: true } visual && !ReferenceEquals(visual, this)) Draw(visual);
    }

    void Draw(Visual visual)
    {
        try
        {
            visual.Draw(list, viewer);
        }
        catch (Exception error)
        {
            Log.Error($"Drawing {visual}", error);
        }
    }

    void PushClip(in Area area)
    {
        var from = viewer.ToView(new Vector3(area.Min, 0));
        var to = viewer.ToView(new Vector3(area.Max, 0));
        list.PushClip(new Area(from.X, from.Y, to.X, to.Y));
    }

    /// <summary>The topmost visible element at a point of the canvas, touchable or not.</summary>
    internal SceneObject? FindSeen(Vector2 point) => FindSeen(Object, point);

    static SceneObject? FindSeen(SceneObject node, Vector2 point)
    {
        if (node.Rect is { } rect && (rect.Group is { IsRunning: true, Alpha: <= 0 } || rect.Clips && !rect.Contains(point))) return null;
        for (int i = node.ChildList.Count - 1; i >= 0; i--)
            if (node.ChildList[i] is { IsActive: true, Rect: not { Canvas: not null } } child && FindSeen(child, point) is { } found) return found;
        return node.Rect is { Content: Graphic { IsRunning: true, Alpha: > 0 } } own && own.Contains(point) ? node : null;
    }

    /// <summary>The topmost touchable element at a point of the canvas.</summary>
    /// <param name="isGenerous">Includes the padding around small controls.</param>
    internal SceneObject? Find(Vector2 point, bool isGenerous) => Find(Object, point, isGenerous);

    static SceneObject? Find(SceneObject node, Vector2 point, bool isGenerous)
    {
        if (node.Rect is { } rect)
        {
            var margin = new Vector2(isGenerous ? Rect.SmallestTouch / 2 : 0);
            if (!rect.SubtreeBounds.Transform(node.World).Grown(margin).Contains(point)) return null;
            if (rect.Group is { IsRunning: true } group && (!group.TakesTouches || (group.Clips && !rect.Contains(point)))) return null;
        }

        var children = node.ChildList;
        for (int i = children.Count - 1; i >= 0; i--)
            if (children[i] is { IsActive: true, Rect: not { Canvas: not null } } child && Find(child, point, isGenerous) is { } found) return found;
        return node.Rect is { TakesTouches: true } own && (isGenerous ? own.IsNear(point) : own.Contains(point)) ? node : null;
    }
}
