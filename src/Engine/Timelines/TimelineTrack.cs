using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Timelines;

/// <summary>
/// A kind of track, which defines its clip type and mixer. Timeline files name the class. Subclasses need a parameterless constructor.
/// </summary>
public abstract class TimelineTrack
{
    public abstract TimelineClip CreateClip();

    /// <summary>Called for each play, so that no state carries over.</summary>
    public abstract TimelineMixer CreateMixer();
}

/// <summary>The settings of one clip, as its row in the file gives them.</summary>
public abstract class TimelineClip
{
    /// <summary>The object whose fields the row sets. Fields that it lacks are looked up on the clip.</summary>
    protected internal virtual object Settings => this;

    /// <summary>
    /// Returns the behaviour that the mixer gets for this play. Scene objects can be resolved here with <see cref="TimelinePlayer.Find"/>.
    /// </summary>
    protected internal virtual object Start(TimelinePlayer player) => Settings;
}

/// <summary>Acts on the clips of one track, frame by frame.</summary>
public abstract class TimelineMixer
{
    /// <summary>The object that the track is bound to, looked up anew each frame; null when there is none.</summary>
    public SceneObject? Target { get; internal set; }

    public TimelinePlayer Player { get; internal set; } = null!;

    /// <summary>All clips of the track in file order, active or not.</summary>
    public IReadOnlyList<TimelineInput> Inputs { get; internal set; } = [];

    protected internal abstract void Evaluate();
}

/// <summary>A clip as it is in this frame.</summary>
public sealed class TimelineInput(object behaviour, float start, float length)
{
    public object Behaviour { get; } = behaviour;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    /// <summary>1 while the clip is active, else 0. There is no blending.</summary>
    public float Weight { get; private set; }

    /// <summary>Seconds since the clip began.</summary>
    public float Time { get; private set; }

    internal void MoveTo(float time)
    {
        Time = time - start;
        Weight = Time >= 0 && Time < Length ? 1 : 0;
    }
}
