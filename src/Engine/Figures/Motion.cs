using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Figures;

/// <summary>A named animation of a figure.</summary>
public sealed class Motion
{
    internal Motion(string name, float length)
    {
        Name = name;
        Length = length;
    }

    public string Name { get; }

    /// <summary>In seconds at speed 1.</summary>
    public float Length { get; }

    public IReadOnlyList<MotionEvent> Events { get; internal init; } = [];

    /// <summary>Its last pose joins its first.</summary>
    public bool IsCycle { get; internal init; }

    /// <summary>Keeps its last pose, also when it is played as a loop.</summary>
    public bool Holds { get; internal init; }

    /// <summary>Disables breathing and blinking.</summary>
    public bool IsStill { get; internal init; }

    /// <summary>The cross-fade from the previous pose, in seconds.</summary>
    internal float Mix { get; init; }

    /// <summary>The motion that a trigger controller plays next.</summary>
    internal string? Next { get; init; }

    /// <summary>The motion shown in its place when it is played at <see cref="Puppet.FastFrom"/> or more.</summary>
    internal string? Fast { get; init; }

    internal (int Slot, Curve Curve)[] Curves { get; init; } = [];
    internal FaceKey[] Faces { get; init; } = [];

    public override string ToString() => Name;
}

/// <param name="Time">Seconds from the start.</param>
/// <param name="Name">"hit", or a method with its argument like "ShakeCam(2)".</param>
public readonly record struct MotionEvent(float Time, string Name);

/// <summary>From this time on one variant of a choice is shown.</summary>
readonly record struct FaceKey(float Time, int Choice, int Variant);
