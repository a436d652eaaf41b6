namespace Thornvale.Engine.Timelines;

/// <summary>A scripted scene: tracks with clips, and calls at fixed times.</summary>
public sealed class Timeline
{
    internal Timeline(string name, float length)
    {
        Name = name;
        Length = length;
    }

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    internal IReadOnlyList<TrackRows> Tracks { get; init; } = [];
    internal IReadOnlyList<Signal> Signals { get; init; } = [];

    public override string ToString() => Name;
}

/// <param name="Bound">The name of the scene object that the track controls, or null.</param>
sealed record TrackRows(TimelineTrack Track, string? Bound, List<(TimelineClip Clip, float Start, float Length)> Clips);

/// <param name="Call">A method of one of the object's components, with its value if it takes one.</param>
sealed record Signal(float Time, string Target, string Call);
