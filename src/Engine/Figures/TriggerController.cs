using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Figures;

/// <summary>
/// Plays a figure's motions as states started by triggers. Motion events call methods of the components on this object: OnStartEvent at the
/// start, OnCompleteEvent at the end, and in between the method named like the event, or else OnEvent with that name.
/// </summary>
public sealed class TriggerController : Component
{
    const string StartCall = "OnStartEvent", CompleteCall = "OnCompleteEvent", EventCall = "OnEvent";

    Figure? figure;

    public float Speed
    {
        get => field;
        set
        {
            field = value;
            if (figure is not null) figure.Speed = value;
        }
    } = 1;

    /// <summary>Played whenever the object is switched on.</summary>
    public string Entry { get; set; } = "Idle";

    /// <summary>All motions of the figure; each is a trigger.</summary>
    public IEnumerable<string> Triggers => figure?.Puppet.Data.Motions.Select(static motion => motion.Name) ?? [];

    public bool Has(string trigger) => figure?.Puppet.Has(trigger) == true;

    /// <summary>Starts the named motion. Unknown triggers and triggers on an inactive object are ignored.</summary>
    public void SetTrigger(string trigger)
    {
        if (IsRunning && Has(trigger)) Play(trigger);
    }

    protected override void Enabled()
    {
        // PERF: the listeners stay attached while disabled, because attaching them allocates at each spawn of an effect.
        if (figure == null && Object.GetBelow<Figure>(includeInactive: true) is { } found)
        {
            figure = found;
            figure.Started += Begin;
            figure.Completed += Complete;
            figure.Fired += Happen;
        }
        if (figure != null) Play(Entry);
    }

    void Play(string motion) => figure!.Play(motion, figure.Puppet.Data.Find(motion).IsCycle, Speed);

    void Begin()
    {
        if (IsRunning) NamedCalls.TryCall(Object, StartCall);
    }

    void Complete()
    {
        if (!IsRunning) return;
        NamedCalls.TryCall(Object, CompleteCall);
        if (figure!.Playing is { } motion && figure.Puppet.Data.Find(motion).Next is { } next) Play(next);
    }

    void Happen(string call)
    {
        if (IsRunning && !NamedCalls.TryCall(Object, call)) NamedCalls.TryCall(Object, $"{EventCall}({call})");
    }
}
