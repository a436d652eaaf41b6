/*
 * Links objects into an ordered tree and searches it by name, inactive objects included. SetParent
 * detaches and attaches an object, then updates what depended on the old place: the transform, the
 * Rect and the viewers of visuals. AttachTo and Detach also carry the subtree's per-frame hook
 * counts to the ancestors.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Screens;

namespace Thornvale.Engine.Objects;

public sealed partial class SceneObject
{
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>Non-null for UI elements.</summary>
    public Rect? Rect { get; internal set; }

    /// <summary>The nearest canvas at or above this object.</summary>
    public Canvas? Canvas
    {
        get
        {
            for (var node = this; node is not null; node = node.Parent)
                if (node.Rect is { Canvas: { } canvas }) return canvas;
            return null;
        }
    }

    /// <summary>PERF: for per-frame traversals, where enumerating the interface would allocate.</summary>
    internal List<SceneObject> ChildList => children;

    /// <inheritdoc cref="ChildList"/>
    internal List<Component> ComponentList => components;

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent.children.Remove(this);
            // The clamp uses the count after the removal. Among 4 siblings, the int.MaxValue of
            // SetLast becomes 3, which appends.
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            InvalidateSteps();
            parent.InvalidateOrder();
        }
    }

    /// <summary>Reparents the object. Hooks run only if its active state changes.</summary>
    public void SetParent(SceneObject? parent, bool keepsWorldTransform = true)
    {
        parent ??= Loop.Scene.Root;
        if (IsGone || ReferenceEquals(parent, Parent)) return;
        // The walk starts at the new parent, so it also rejects the object itself, and it throws
        // before anything has changed.
        for (var node = parent; node is not null; node = node.Parent)
            if (ReferenceEquals(node, this)) throw new InvalidOperationException($"{this} cannot move below its own descendant {parent}.");

        // World values depend on the ancestors, so they must be read before Detach.
        var world = keepsWorldTransform ? WorldTransform : Transform;
        var edges = keepsWorldTransform ? null : Rect?.Edges;
        bool wasOnScreen = Canvas is not null;
        Parent?.Detach(this);
        AttachTo(parent);
        if (keepsWorldTransform) WorldTransform = world;
        else InvalidateTransform();
        Rect?.ParentChanged(edges);
        // The pattern test binds tighter than the inequality, so this compares having a canvas
        // before and after the move.
        if (IsActive && wasOnScreen != Canvas is not null)
            foreach (var visual in GetAllBelow<Visual>()) visual.FindViewers();
    }

    public void SetFirst() => SiblingIndex = 0;
    public void SetLast() => SiblingIndex = int.MaxValue;

    public SceneObject? Find(string path)
    {
        var node = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan()[range];
            SceneObject? next = null;
            foreach (var child in node.children)
            {
                if (!name.SequenceEqual(child.Name)) continue;
                next = child;
                break;
            }
            // There is no backtracking: a later sibling with the same name as the one followed is
            // not tried.
            if (next is null) return null;
            node = next;
        }
        return node;
    }

    /// <summary>
    /// Searches a child's whole subtree before the next child. This object itself is not tested.
    /// </summary>
    public SceneObject? FindBelow(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name) return child;
            if (child.FindBelow(name) is { } found) return found;
        }
        return null;
    }

    void AttachTo(SceneObject parent)
    {
        Parent = parent;
        // NoChildren is shared, so adding to it would give the child to other objects as well.
        if (ReferenceEquals(parent.children, NoChildren)) parent.children = [];
        parent.children.Add(this);
        parent.AddSteps(updates.Count, lateUpdates.Count);
        parent.InvalidateOrder();
        // Detach leaves IsActive as it was, so a move between two active parents runs no hooks.
        if (parent.IsActive && isActiveSelf && !IsActive) Activate();
        else if (!parent.IsActive && IsActive) Deactivate();
    }

    /// <summary>
    /// The child's Parent stays set here; the callers replace or clear it.
    /// </summary>
    void Detach(SceneObject child)
    {
        children.Remove(child);
        AddSteps(-child.updates.Count, -child.lateUpdates.Count);
        InvalidateOrder();
    }
}
