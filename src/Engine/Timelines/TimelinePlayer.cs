using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Timelines;

/// <summary>
/// Plays a timeline on scaled time, after the frame's tweens and before its figures. Names resolve to objects below this one, or else
/// anywhere in the scene.
/// </summary>
public sealed class TimelinePlayer : Component
{
    // A long frame must not jump over a clip.
    const float LongestStep = 1f / 30;

    readonly Dictionary<string, SceneObject> found = [];
    TimelineMixer[] mixers = [];
    string?[] bound = [];
    float time;
    bool isNew;

    public Timeline? Timeline { get; private set; }
    public bool IsPlaying { get; private set; }
    public float Speed { get; set; } = 1;
    public float Time => time;

    /// <summary>Names are looked up below this object first.</summary>
    public SceneObject? Scope { get; set; }

    /// <summary>Raised when a timeline has played to its end.</summary>
    public Callbacks Ended { get; set; } = new();

    /// <summary>Plays another timeline from its start.</summary>
    public void Play(Timeline timeline)
    {
        Stop();
        Timeline = timeline;
        Play();
    }

    /// <summary>Resumes after a pause, or restarts after a stop.</summary>
    public void Play()
    {
        if (Timeline is null || IsPlaying) return;
        IsPlaying = true;
        if (mixers.Length > 0 || time > 0) return;

        isNew = true;
        mixers = [.. Timeline.Tracks.Select(Start)];
        bound = [.. Timeline.Tracks.Select(static track => track.Bound)];
    }

    /// <summary>The current frame is evaluated to its end; then nothing happens until <see cref="Play()"/>.</summary>
    public void Pause() => IsPlaying = false;

    /// <summary>Stops and discards the tracks' state.</summary>
    public void Stop()
    {
        IsPlaying = false;
        mixers = [];
        time = 0;
        found.Clear();
    }

    /// <summary>Resolves a name used by the timeline. Inactive objects are included.</summary>
    public SceneObject? Find(string name)
    {
        if (found.TryGetValue(name, out var known) && known != null) return known;
        var target = Object.Name == name ? Object : Scope?.FindBelow(name) ?? Object.FindBelow(name) ?? Object.Loop.Scene.Root.FindBelow(name);
        if (target is not null) found[name] = target;
        return target;
    }

    /// <summary>Binds a name to an object.</summary>
    public void Bind(string name, SceneObject target) => found[name] = target;

    protected override void Enabled() => Object.Loop.Timelines.Add(this);

    protected override void Disabled()
    {
        Object.Loop.Timelines.Remove(this);
        Stop();
    }

    internal void Step(float seconds)
    {
        if (!IsPlaying || Timeline is not { } timeline) return;
        float before = time;
        if (isNew) before = -1;
        else time = MathF.Min(time + MathF.Min(seconds * Speed, LongestStep), timeline.Length);
        isNew = false;

        // Clips may pause, stop or replace the timeline; this frame is still finished with the one that began it.
        var playing = mixers;
        for (int i = 0; i < playing.Length; i++)
        {
            var mixer = playing[i];
            mixer.Target = bound[i] is { } name ? Find(name) : null;
            foreach (var input in mixer.Inputs) input.MoveTo(time);
            Guard.Run(static each => each.Evaluate(), mixer);
        }
        float now = time;
        foreach (var signal in timeline.Signals)
            if (signal.Time > before && signal.Time <= now) Send(signal);

        if (!ReferenceEquals(mixers, playing) || !IsPlaying || time < timeline.Length) return;
        Stop();
        Ended.Raise();
    }

    TimelineMixer Start(TrackRows rows)
    {
        var mixer = rows.Track.CreateMixer();
        mixer.Player = this;
        mixer.Inputs = [.. rows.Clips.Select(row => new TimelineInput(row.Clip.Start(this), row.Start, row.Length))];
        return mixer;
    }

    void Send(Signal signal)
    {
        if (Find(signal.Target) is not { } target) Log.Error($"{Timeline}: at {signal.Time} s there is no '{signal.Target}' to call {signal.Call} on.");
        else if (!NamedCalls.TryCall(target, signal.Call)) Log.Error($"{Timeline}: at {signal.Time} s {target} has no method for {signal.Call}.");
    }
}
