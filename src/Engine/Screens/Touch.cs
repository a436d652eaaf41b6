using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>One finger (or the mouse's button) from its landing to its lifting. Reused afterwards: keep no reference.</summary>
public sealed class Touch
{
    internal Touch(int finger) => Finger = finger;

    /// <summary>0 is the mouse or the first finger.</summary>
    public int Finger { get; }

    /// <summary>Where it landed, in view units.</summary>
    public Vector2 Start { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last event.</summary>
    public Vector2 Step { get; internal set; }

    /// <summary>The whole way since it landed.</summary>
    public Vector2 Way => Position - Start;

    public bool IsDragging => Dragged is not null;

    internal bool IsDown { get; set; }

    /// <summary>What lay uppermost where it landed.</summary>
    internal SceneObject? Hit { get; set; }

    /// <summary>Who answers to the press; null once the finger has left it or a drag has taken over.</summary>
    internal SceneObject? Pressed { get; set; }

    internal SceneObject? Dragged { get; set; }
    internal SceneObject? Crossed { get; set; }

    /// <summary>This finger only stopped something or woke it up: nothing below it shall be pressed.</summary>
    public void Spend() => IsSpent = true;

    internal bool IsSpent { get; set; }
}

/// <summary>
/// For components that can be pressed. The nearest element with such a component gets the press, and all components on it are
/// told. Order: press, holds (once a frame), release, click. Leaving the element or a drag of another one ends the press without a click.
/// </summary>
public interface IPressed
{
    void Press(Touch touch) { }
    void Hold(Touch touch) { }
    void Release(Touch touch) { }
    void Click(Touch touch) { }
}

/// <summary>For components that follow a finger which has moved far enough. The press may belong to something else.</summary>
public interface IDragged
{
    /// <summary>A finger has landed on it or on something in it.</summary>
    void Catch(Touch touch) { }

    /// <summary>False leaves the drag to an element farther out, for example because of its direction.</summary>
    bool WantsDrag(Touch touch) => true;

    void StartDrag(Touch touch) { }
    void Drag(Touch touch) { }
    void EndDrag(Touch touch) { }
}

/// <summary>For components over which a finger that is down may wander, whoever was pressed. Quick fingers skip none.</summary>
public interface ICrossed
{
    void Enter(Touch touch) { }
    void Leave(Touch touch) { }
}

public interface IWheeled
{
    /// <param name="notches">Up is positive.</param>
    /// <returns>False leaves it to an element farther out.</returns>
    bool Wheel(float notches, Vector2 position);
}
