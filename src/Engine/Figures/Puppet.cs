using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Figures;

/// <summary>
/// One animated figure: its motion, pose and skins. Game rules depend on its events (a strike lands, a skill ends), so they are raised
/// whether or not it is visible. The pose is computed only when it is drawn or queried.
/// </summary>
public sealed partial class Puppet
{
    /// <summary>The speed from which on a walk is shown as a run, if the figure has one.</summary>
    internal const float FastFrom = 1.3f;

    const int MaxCyclesInAStep = 16;

    readonly Queue<(string Name, bool Loops)> queue = new();
    Motion? motion;
    bool loops;
    bool isNew;
    bool isDone;
    bool isHeld;
    int entry;
    float time;
    float playedSpeed = 1; // whatever Speed has been set to since
    Interrupted? interrupted;

    public Puppet(FigureData data) => Become(data);

    public FigureData Data { get; private set; } = null!;

    /// <summary>A motion starts. Like all events it is raised in the frame's figure phase, not inside <see cref="Play"/>.</summary>
    public Callbacks Started { get; set; } = new();

    /// <summary>A motion has ended; raised once per cycle of a loop. A replaced motion never raises it.</summary>
    public Callbacks Completed { get; set; } = new();

    /// <summary>The motion's named events, such as <see cref="FigureEvents.Hit"/>.</summary>
    public Callbacks<string> Fired { get; set; } = new();

    /// <summary>The requested motion name; null before anything is played.</summary>
    public string? Playing { get; private set; }

    public bool IsLooping => loops;

    /// <summary>1 is normal speed; 0 freezes the pose.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds into the current cycle.</summary>
    public float Time => time;

    public float Length => motion?.Length ?? 0;

    /// <summary>From 0 to 1 within the current cycle.</summary>
    public float Progress => motion is null ? 0 : time / motion.Length;

    /// <summary>Ignores the time scale.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>False if the figure would use a fallback for this name.</summary>
    public bool Has(string name) => Data.Has(name);

    /// <summary>Switches to another figure, in its rest pose and default skins, playing nothing.</summary>
    public void Become(FigureData data)
    {
        Data = data;
        SetUpPose();
        Stop();
    }

    /// <summary>Replaces the current and queued motions, and sets <see cref="Speed"/>.</summary>
    /// <param name="from">Seconds into the motion. Earlier events are not raised.</param>
    public void Play(string name, bool loop = false, float speed = 1, float from = 0)
    {
        queue.Clear();
        Speed = playedSpeed = speed;
        Begin(name, loop);
        if (from > 0) time = loop ? from % motion!.Length : MathF.Min(from, motion!.Length);
    }

    /// <summary>Loops a motion in place of the current one, until <see cref="Resume"/> or another motion ends that.</summary>
    public void Interrupt(string name)
    {
        Interrupted? before = Playing is null ? null : new Interrupted(Playing, loops, playedSpeed, time);
        Play(name, loop: true);
        interrupted = before;
    }

    /// <summary>Goes on with the interrupted motion at the point that it would have reached by now.</summary>
    public void Resume()
    {
        if (interrupted is { } before) Play(before.Name, before.Loops, before.Speed, before.Time);
    }

    /// <summary>Plays a motion after the current one, or after the current cycle of a loop.</summary>
    public void Queue(string name, bool loop = false)
    {
        if (motion is null || isDone) Begin(name, loop);
        else queue.Enqueue((name, loop));
    }

    /// <summary>Returns to the rest pose without raising events.</summary>
    public void Stop()
    {
        queue.Clear();
        interrupted = null;
        motion = null;
        Playing = null;
        time = 0;
        entry++;
        ForgetMovement();
    }

    internal void Step(float seconds)
    {
        unposed += seconds;
        if (interrupted is { } before) interrupted = before with { Time = before.Time + seconds * before.Speed };
        int mine = entry;
        if (!RaiseStart()) return;

        float left = seconds * Speed;
        for (int cycles = 0; motion is not null && !isDone && left > 0 && cycles < MaxCyclesInAStep; cycles++)
        {
            float from = time;
            time = MathF.Min(time + left, motion.Length);
            left -= time - from;
            if (!isHeld && !RaiseBetween(from, time)) return;
            if (time < motion.Length) return;

            isDone = !loops || queue.Count > 0;
            isHeld = motion.Holds;
            Completed.Raise();
            if (entry != mine) return;
            if (!isDone) time = 0;
            else if (queue.TryDequeue(out var next))
            {
                Begin(next.Name, next.Loops);
                mine = entry;
                if (!RaiseStart()) return;
            }
        }
    }

    void Begin(string name, bool loop)
    {
        KeepPose();
        interrupted = null;
        motion = Data.Find(name);
        if (Speed >= FastFrom && motion.Fast is { } fast) motion = Data.Find(fast);
        Playing = name;
        loops = loop;
        time = 0;
        isNew = true;
        isDone = isHeld = false;
        entry++;
    }

    /// <returns>False if a listener started another motion.</returns>
    bool RaiseStart()
    {
        if (!isNew) return true;
        isNew = false;
        int mine = entry;
        Started.Raise();
        return entry == mine;
    }

    /// <inheritdoc cref="RaiseStart"/>
    bool RaiseBetween(float from, float to)
    {
        int mine = entry;
        var events = motion!.Events;
        for (int i = 0; i < events.Count; i++)
        {
            if (events[i].Time < from || events[i].Time >= to) continue;
            Fired.Raise(events[i].Name);
            if (entry != mine) return false;
        }
        return true;
    }

    public override string ToString() => $"{Data} playing {Playing ?? "nothing"}";

    /// <param name="Time">Grows as if the motion went on.</param>
    readonly record struct Interrupted(string Name, bool Loops, float Speed, float Time);
}
