/*
 * Runs iterator methods as sequences spread over frames. Routine.Advance runs one step, stores the
 * Pause it yields and puts the routine back into the RoutineQueue, which keeps one list for the
 * frame and one for its end. RoutineQueue.Step goes through one of them and advances the routines
 * whose pause is over. A routine that ends is simply not added again.
 */
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Timing;

/// <summary>What a routine yields to say when it resumes.</summary>
public readonly struct Pause
{
    /// <summary>
    /// Frame has to stay the first member: Pause.Frame is default, whose kind is 0.
    /// </summary>
    internal enum Kind : byte { Frame, EndOfFrame, Scaled, Real, Condition, Routine }

    internal Kind For { get; private init; }
    internal double Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal Routine? Other { get; private init; }

    public static Pause Frame => default;
    public static Pause EndOfFrame => new() { For = Kind.EndOfFrame };
    public static Pause Seconds(double seconds) => new() { For = Kind.Scaled, Length = seconds };
    public static Pause RealSeconds(double seconds) => new() { For = Kind.Real, Length = seconds };
    public static Pause Until(Func<bool> condition) => new() { For = Kind.Condition, Condition = condition };
    public static Pause After(Routine routine) => new() { For = Kind.Routine, Other = routine };
}

/// <summary>A sequence that belongs to a component: it ends when the component's object is disabled.</summary>
public sealed class Routine
{
    readonly IEnumerator<Pause> steps;
    Pause pause;
    double due;
    int askedIn;

    internal Routine(Component owner, string? name, IEnumerator<Pause> steps)
    {
        Owner = owner;
        Name = name;
        this.steps = steps;
    }

    public Component Owner { get; }
    public string? Name { get; }
    public bool IsDone { get; private set; }

    /// <summary>When a routine stops itself, the rest of its current step still runs.</summary>
    public void Stop() => IsDone = true;

    internal void Advance(RoutineQueue queue)
    {
        bool goesOn = false;
        try
        {
            goesOn = steps.MoveNext();
        }
        catch (Exception error)
        {
            Log.Error($"Routine {Name ?? steps.GetType().Name} of {Owner}", error);
        }

        // A step that threw leaves goesOn false, so an error ends the routine just as its last
        // step or a Stop from within does.
        if (!goesOn || IsDone)
        {
            IsDone = true;
            steps.Dispose();
            return;
        }

        var time = Loop.Current.Time;
        pause = steps.Current;
        due = pause.Length + (pause.For == Pause.Kind.Real ? time.RealTotal : time.Total);
        // End-of-frame waits count passes, not frames. Asked for while EndPass is 5, the wait is
        // over when the next end step raises it to 6; asked for within pass 6, it holds until pass
        // 7.
        askedIn = pause.For == Pause.Kind.EndOfFrame ? queue.EndPass : time.Frame;
        queue.Add(this, pause.For == Pause.Kind.EndOfFrame);
    }

    internal bool IsDue(RoutineQueue queue)
    {
        var time = Loop.Current.Time;
        if (pause.For == Pause.Kind.EndOfFrame) return askedIn < queue.EndPass;
        // Even Seconds(0), or a condition that is already true, waits for a later frame.
        if (askedIn >= time.Frame) return false;
        return pause.For switch
        {
            Pause.Kind.Scaled => time.Scale > 0 && time.Total >= due - WaitQueue.Tolerance,
            Pause.Kind.Real => time.RealTotal >= due - WaitQueue.Tolerance,
            Pause.Kind.Condition => pause.Condition!(),
            Pause.Kind.Routine => pause.Other!.IsDone,
            _ => true,
        };
    }

    public override string ToString() => $"{Owner}.{Name ?? "routine"}";
}

public sealed class RoutineQueue
{
    readonly List<Routine> frame = [];
    readonly List<Routine> end = [];

    internal int EndPass { get; private set; }

    internal void Add(Routine routine, bool endOfFrame) => (endOfFrame ? end : frame).Add(routine);

    internal void Step(bool endOfFrame)
    {
        if (endOfFrame) EndPass++;
        var routines = endOfFrame ? end : frame;
        // Advance may append to this same list, so the count is taken first: what is added lies
        // beyond it and is not looked at in this pass. Routines still waiting move down over the
        // gaps and keep their order.
        int count = routines.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (routine.IsDone) continue;
            if (IsDue(routine)) routine.Advance(this);
            else routines[kept++] = routine;
        }
        routines.RemoveRange(kept, count - kept);
    }

    bool IsDue(Routine routine)
    {
        try
        {
            return routine.IsDue(this);
        }
        catch (Exception error)
        {
            Log.Error($"The condition that {routine} waits for", error);
            // The false below keeps the entry in the list for now; the next Step drops it because
            // it is done.
            routine.Stop();
            return false;
        }
    }
}
