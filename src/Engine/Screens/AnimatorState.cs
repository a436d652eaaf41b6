/*
 * Holds the data of animator states and applies it to scene objects. Animator samples each Change
 * of the playing state and hands the value to the AnimatedElement at index Target. The records
 * hold no play position; each element remembers its own offset.
 */
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>What an animation can change.</summary>
enum Animated { X, Y, Scale, ScaleX, ScaleY, Turn, Alpha, Width, Height, Share, Active }

/// <summary>A key frame.</summary>
readonly record struct Moment(float At, float Value);

/// <summary>The track of one property of one element. All copies of a screen share it.</summary>
sealed record Change(int Target, Animated What, Moment[] Moments, float Start, Ease Ease)
{
    public float ValueAt(float time)
    {
        time -= Start;
        // Finds the first key later than the local time. A key exactly at that time counts as
        // passed, so the division below never gets a zero span. With Start 1 and keys (0, 10) and
        // (2, 20), time 2 is halfway, which gives 15 if the ease is linear.
        int next = 0;
        while (next < Moments.Length && Moments[next].At <= time) next++;
        if (next == 0) return Moments[0].Value;
        // Active never blends: it holds the last passed key until the next one.
        if (next == Moments.Length || What == Animated.Active) return Moments[next - 1].Value;
        Moment a = Moments[next - 1], b = Moments[next];
        return a.Value + (b.Value - a.Value) * Ease.At((time - a.At) / (b.At - a.At));
    }
}

sealed record AnimatorEvent(float At, int Listener);

sealed record AnimatorState(string Name, string Trigger, float Length, bool IsLooping, string? Next, Change[] Changes, AnimatorEvent[] Events);

/// <summary>An animated element. Positions are stored as offsets from its layout position.</summary>
sealed class AnimatedElement(SceneObject element)
{
    Vector2 offset;

    public void Set(Animated what, float value)
    {
        if (element == null) return;
        var rect = element.Rect!;
        switch (what)
        {
            case Animated.X: Shift(offset with { X = value }); break;
            case Animated.Y: Shift(offset with { Y = value }); break;
            case Animated.Scale: element.Scale = new Vector3(value, value, 1); break;
            case Animated.ScaleX: element.Scale = element.Scale with { X = value }; break;
            case Animated.ScaleY: element.Scale = element.Scale with { Y = value }; break;
            case Animated.Turn: element.Rotation = Turn.FromAngles(0, 0, value); break;
            // A childless graphic fades by itself; otherwise a Group carries the alpha to the
            // whole subtree.
            case Animated.Alpha when rect.Content is Graphic graphic && element.ChildList.Count == 0: graphic.Alpha = value; break;
            case Animated.Alpha: element.GetOrAdd<Group>().Alpha = value; break;
            case Animated.Width: rect.Width = value; break;
            case Animated.Height: rect.Height = value; break;
            case Animated.Share when rect.Content is Image image: image.Share = value; break;
            case Animated.Active: element.SetActive(value > 0); break;
        }
    }

    void Shift(Vector2 to)
    {
        // Adds only the difference, so movement from elsewhere survives: going from offset 10 to
        // 15 moves the element by 5.
        element.Position += new Vector3(to - offset, 0);
        offset = to;
    }
}
