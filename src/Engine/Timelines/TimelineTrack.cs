using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Timelines;

/// <summary>
/// One kind of track: what its clips can be told, and who acts on them. Timeline files name the class. Heirs need a constructor
/// without parameters.
/// </summary>
public abstract class TimelineTrack
{
    public abstract TimelineClip CreateClip();

    /// <summary>Made anew for each play, so that nothing is left of the one before.</summary>
    public abstract TimelineMixer CreateMixer();
}

/// <summary>The settings of one clip, as its row in the file gives them.</summary>
public abstract class TimelineClip
{
    /// <summary>Has the fields that the row sets; what it lacks is looked for on the clip itself.</summary>
    protected internal virtual object Settings => this;

    /// <summary>What the mixer gets for this play. Here names of scene objects can be looked up with <see cref="TimelinePlayer.Find"/>.</summary>
    protected internal virtual object Start(TimelinePlayer player) => Settings;
}

/// <summary>Acts on the clips of one track, frame by frame.</summary>
public abstract class TimelineMixer
{
    /// <summary>The object that the track is bound to, looked up anew each frame; null when there is none.</summary>
    public SceneObject? Target { get; internal set; }

    public TimelinePlayer Player { get; internal set; } = null!;

    /// <summary>All clips of the track in the order of the file, whether it is their time or not.</summary>
    public IReadOnlyList<TimelineInput> Inputs { get; internal set; } = [];

    protected internal abstract void Evaluate();
}

/// <summary>A clip as it is in this frame.</summary>
public sealed class TimelineInput(object behaviour, float start, float length)
{
    public object Behaviour { get; } = behaviour;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    /// <summary>1 while it is the clip's time, else 0. There is no blending.</summary>
    public float Weight { get; private set; }

    /// <summary>Seconds since the clip began.</summary>
    public float Time { get; private set; }

    internal void MoveTo(float time)
    {
        Time = time - start;
        Weight = Time >= 0 && Time < Length ? 1 : 0;
    }
}
