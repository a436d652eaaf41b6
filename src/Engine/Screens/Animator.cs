using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>
/// Plays the states that its template defines, on real time. The first state restarts whenever the object is activated; a trigger starts
/// the state of that name. Properties that a state does not mention keep their values.
/// </summary>
public sealed class Animator : Component
{
    readonly List<string> triggers = [];
    AnimatorState[] states = [];
    AnimatedElement[] elements = [];
    Action[] listeners = [];
    AnimatorState? state;
    float time;

    public float Speed { get; set; } = 1;

    /// <summary>Uses scaled time.</summary>
    public bool IsGameTime { get; set; }

    public string State => state?.Name ?? "";

    /// <summary>The length of the current state in seconds at speed 1.</summary>
    public float StateLength => state?.Length ?? 0;

    public bool IsDone => state is null || !state.IsLooping && time >= state.Length;

    public bool Has(string name) => Find(name) is not null;

    /// <summary>Starts a state in the next frame. Ignored on an inactive object.</summary>
    public void Fire(string trigger)
    {
        if (!IsRunning) return;
        if (Has(trigger)) triggers.Add(trigger);
        else Log.Warn($"{this} has no state for the trigger '{trigger}'.");
    }

    /// <summary>Discards pending triggers.</summary>
    public void ResetTriggers() => triggers.Clear();

    /// <summary>Starts a state now, from its beginning.</summary>
    public void Play(string name)
    {
        if (Find(name) is { } found) Begin(found);
        else Log.Warn($"{this} has no state '{name}'.");
    }

    internal void Load(AnimatorState[] newStates, SceneObject[] targets, Action[] newListeners)
    {
        states = newStates;
        elements = Array.ConvertAll(targets, static target => new AnimatedElement(target));
        listeners = newListeners;
    }

    protected override void Enabled()
    {
        triggers.Clear();
        if (states.Length > 0) Begin(states[0]);
    }

    protected override void Update()
    {
        for (int i = 0; i < triggers.Count; i++) Play(triggers[i]);
        triggers.Clear();
        if (state is null || IsDone) return;
        Step((IsGameTime ? Time.Delta : Time.RealDelta) * Speed);
    }

    AnimatorState? Find(string name)
    {
        foreach (var known in states)
            if (known.Name == name || known.Trigger == name) return known;
        return null;
    }

    void Begin(AnimatorState next)
    {
        state = next;
        time = 0;
        Show();
        Raise(next, -1, 0);
    }

    void Step(float seconds)
    {
        var playing = state!;
        float before = time;
        time += seconds;
        if (playing.IsLooping && playing.Length > 0 && time >= playing.Length)
        {
            Raise(playing, before, playing.Length);
            if (!ReferenceEquals(state, playing)) return;
            time %= playing.Length;
            before = -1;
        }
        Show();
        Raise(playing, before, time);
        if (ReferenceEquals(state, playing) && IsDone && playing.Next is { } next) Play(next);
    }

    void Show()
    {
        foreach (var change in state!.Changes) elements[change.Target].Set(change.What, change.ValueAt(time));
    }

    /// <summary>Raises the events in a time range. A listener may start another state, which ends this one.</summary>
    void Raise(AnimatorState playing, float after, float upTo)
    {
        foreach (var happening in playing.Events)
        {
            if (happening.At <= after || happening.At > upTo) continue;
            Guard.Run(listeners[happening.Listener]);
            if (!ReferenceEquals(state, playing) || !IsRunning) return;
        }
    }
}
