using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>One finger or mouse button from press to release. Instances are reused, so keep no reference.</summary>
public sealed class Touch
{
    internal Touch(int finger) => Finger = finger;

    /// <summary>0 is the mouse or the first finger.</summary>
    public int Finger { get; }

    /// <summary>The press position in view units.</summary>
    public Vector2 Start { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Step { get; internal set; }

    /// <summary>The movement since the press.</summary>
    public Vector2 Way => Position - Start;

    public bool IsDragging => Dragged is not null;

    internal bool IsDown { get; set; }

    /// <summary>The topmost element at the press position.</summary>
    internal SceneObject? Hit { get; set; }

    /// <summary>The element that handles the press; null once the finger has left it or a drag has taken over.</summary>
    internal SceneObject? Pressed { get; set; }

    internal SceneObject? Dragged { get; set; }
    internal SceneObject? Crossed { get; set; }

    /// <summary>The id of the button that was clicked last, and where.</summary>
    internal (int Button, Vector2 Position) LastClick { get; set; }

    /// <summary>Consumes the touch, so that it presses nothing. Used when it only stopped a list or woke the screen.</summary>
    public void Spend() => IsSpent = true;

    internal bool IsSpent { get; set; }
}

/// <summary>
/// For pressable components. The nearest element with such a component gets the press, and all such components on it are called. Order:
/// press, hold (once per frame), release, click. Leaving the element, or a drag of another one, ends the press without a click.
/// </summary>
public interface IPressed
{
    void Press(Touch touch) { }
    void Hold(Touch touch) { }
    void Release(Touch touch) { }
    void Click(Touch touch) { }
}

/// <summary>For components that follow a finger past the drag threshold. Another element may own the press.</summary>
public interface IDragged
{
    /// <summary>A finger was pressed on this element or a descendant.</summary>
    void Catch(Touch touch) { }

    /// <summary>False passes the drag to an ancestor, for example because of its direction.</summary>
    bool WantsDrag(Touch touch) => true;

    void StartDrag(Touch touch) { }
    void Drag(Touch touch) { }
    void EndDrag(Touch touch) { }
}

/// <summary>For components that react to a pressed finger moving over them, wherever the press began. Fast moves skip none.</summary>
public interface ICrossed
{
    void Enter(Touch touch) { }
    void Leave(Touch touch) { }
}

public interface IWheeled
{
    /// <param name="notches">Up is positive.</param>
    /// <returns>False passes the event to an ancestor.</returns>
    bool Wheel(float notches, Vector2 position);
}
