namespace Thornvale.Game.Ui.Widgets;

/// <summary>An element that follows the finger and tells where it is.</summary>
public sealed class UCDragable : Draggable
{
    public Callbacks<Draggable> OnDragHandleStart { get => Started; set => Started = value; }
    public Callbacks<Draggable> OnDragHandleMove { get => Moved; set => Moved = value; }
    public Callbacks<Draggable> OnDragHandleEnd { get => Ended; set => Ended = value; }

    public Rect RtUI => Object.Rect!;
}
