using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>An element that follows the pointer while dragged and reports start, move and end.</summary>
[PublicAPI]
public sealed class UCDragable : Draggable
{
    public Callbacks<Draggable> OnDragHandleStart { get => Started; set => Started = value; }
    public Callbacks<Draggable> OnDragHandleMove { get => Moved; set => Moved = value; }
    public Callbacks<Draggable> OnDragHandleEnd { get => Ended; set => Ended = value; }

    public Rect RtUI => Object.Rect!;

    public Canvas? GetCanvas() => Object.GetInParents<Canvas>();

    /// <summary>Sets whether the element and its children receive touches.</summary>
    public void ChangeRaycast(bool value) => Object.GetOrAdd<Group>().TakesTouches = value;
}
