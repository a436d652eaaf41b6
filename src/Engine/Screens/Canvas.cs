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
    int moment;
    Sheet last;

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
        rect.LookChanged();
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (!IsSeenBy(camera)) return;
        this.list = list;
        viewer = camera;
        var sheet = new Sheet(list, list.Drawing, list.Projection, list.Pixels, Object.World);
        bool isSame = list.KeepsQuads && last == sheet with { Drawing = list.Drawing - 1 };
        var above = new Above(default, isSame ? default(DrawList.Mark) : null, moment);
        moment = Object.Loop.Rendering.Moment;
        Draw(Object, 1, ViewOf(camera), above);
        list.Opacity = 1;
        last = sheet;
    }

    /// <summary>The part of the canvas that a camera shows.</summary>
    internal static Area ViewOf(Camera camera)
    {
        var from = camera.FromView(Vector2.Zero, 0);
        var to = camera.FromView(Rendering.ViewSize, 0);
        return new Area(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y));
    }

    bool IsSeenBy(Camera other) => Layer.Meets(other.Sees) && (camera == null ? !other.IsReserved : ReferenceEquals(camera, other));

    /// <returns>True if the branch looks the same until an element in it reports a change.</returns>
    bool Draw(SceneObject node, float alpha, in Area visible, in Above above)
    {
        if (node.Rect is { Drawn: { } drawn } rect && above.Find(drawn) is { } before && drawn.IsStill && rect.BranchRestsSince(drawn.Moment))
        {
            above.Place(drawn, moment, list.End);
            list.Repeat(before, drawn.Quads);
            return true;
        }
        bool isHovered = ReferenceEquals(node, Object.Loop.Touches.Hovered);
        if (isHovered) list.Highlight = HoverHighlight;
        bool isStill = DrawBranch(node, alpha, visible, above);
        if (isHovered) list.Highlight = 0;
        return isStill;
    }

    /// <inheritdoc cref="Draw(SceneObject, float, in Area, in Above)"/>
    bool DrawBranch(SceneObject node, float alpha, in Area visible, in Above above)
    {
        var shown = visible;
        bool clips = false;
        if (node.Rect is not { } rect)
        {
            list.Opacity = alpha;
            DrawOwn(node);
            DrawBelow(node, alpha, visible, default);
            return false;
        }
        if (!rect.SubtreeBounds.Transform(node.World).Overlaps(visible)) return true;
        if (rect.Group is { IsRunning: true } group)
        {
            alpha *= group.Alpha;
            if (alpha <= 0) return true;
            if (group.Clips)
            {
                clips = true;
                shown = rect.InWorld.Intersect(visible);
                if (shown.IsEmpty) return true;
            }
        }

        var drawn = rect.Drawn ??= Object.Loop.Rendering.SpareElements.TryPop(out var spare) ? spare : new DrawnElement();
        var before = rect.RestsSince(drawn.Moment) ? above.Find(drawn) : null;
        var start = list.End;
        var below = new Above(start, before, drawn.Moment);
        above.Place(drawn, moment, start);
        drawn.Moment = moment;

        list.Opacity = alpha;
        if (before is { } own && drawn.IsOwnStill) list.Repeat(own, drawn.OwnQuads);
        else drawn.IsOwnStill = DrawOwn(node);
        drawn.OwnQuads = list.QuadCount - start.Quad;
        drawn.IsStill = drawn.IsOwnStill;
        if (node.ChildList.Count > 0)
        {
            if (clips) PushClip(shown);
            drawn.IsStill &= DrawBelow(node, alpha, shown, below) && !clips;
            if (clips)
            {
                list.PopClip();
                list.Opacity = alpha;
                if (node.Get<ScrollView>() is { IsRunning: true } scroll) scroll.DrawIndicator(list);
            }
        }
        drawn.Quads = list.QuadCount - start.Quad;
        return drawn.IsStill;
    }

    bool DrawBelow(SceneObject node, float alpha, in Area visible, in Above above)
    {
        bool isStill = true;
        var children = node.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is { IsActive: true, Rect: not { Canvas: not null } } child) isStill &= Draw(child, alpha, visible, above);
        return isStill;
    }

    bool DrawOwn(SceneObject node)
    {
        bool isStill = true;
        var components = node.ComponentList;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Visual { IsRunning: true } visual && !ReferenceEquals(visual, this)) isStill &= TryDraw(visual) && visual is Graphic { ReportsChanges: true };
        return isStill;
    }

    bool TryDraw(Visual visual)
    {
        try
        {
            visual.Draw(list, viewer);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Drawing {visual}", error);
            return false;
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

    /// <summary>What the quads of all elements depend on.</summary>
    /// <param name="World">Of the canvas, which may hang in another one.</param>
    readonly record struct Sheet(DrawList List, int Drawing, Matrix4x4 Projection, Vector2 Pixels, Matrix4x4 World);

    /// <summary>Where the quads of the element above begin.</summary>
    /// <param name="Before">Their beginning in the last frame; null if all below must be drawn anew.</param>
    /// <param name="Moment">When that element was drawn before.</param>
    readonly record struct Above(DrawList.Mark Start, DrawList.Mark? Before, int Moment)
    {
        /// <summary>Where the quads of an element below begin in the last frame, if they were there.</summary>
        public DrawList.Mark? Find(DrawnElement below) => below.ParentMoment == Moment ? Before + below.Start : null;

        public void Place(DrawnElement below, int moment, DrawList.Mark start) => (below.ParentMoment, below.Start) = (moment, start - Start);
    }
}
