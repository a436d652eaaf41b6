namespace Thornvale.Engine.Timing;

/// <summary>Names tweens so that they can be killed together; many may share one. Costs no memory when made of a constant and an instance id.</summary>
public readonly record struct TweenId(string? Name, int Owner = 0)
{
    public static implicit operator TweenId(string name) => new(name);
}

/// <summary>
/// A handle to a running tween or sequence. Handles of ended tweens do nothing. Killing stops in place and raises the kill hook at once,
/// but not the completion.
/// </summary>
public readonly struct Tween
{
    readonly TweenCore? core;
    readonly int life;

    internal Tween(TweenCore core)
    {
        this.core = core;
        life = core.Life;
    }

    internal TweenCore? Core => core is not null && core.Life == life ? core : null;

    public bool IsPlaying => Core is { IsOver: false };

    public Tween Id(TweenId id)
    {
        if (Core is { } tween) tween.Id = id;
        return this;
    }

    /// <summary>Takes over an id and kills the tweens that had it.</summary>
    public Tween Replaces(TweenId id)
    {
        Id(default);
        Tweens.Kill(id);
        return Id(id);
    }

    public Tween Ease(Ease ease)
    {
        if (Core is { } tween) tween.Ease = ease;
        return this;
    }

    public Tween Delay(float seconds)
    {
        if (Core is { } tween) tween.Delay = seconds;
        return this;
    }

    /// <param name="times">How often it plays, -1 for endless; 0 counts as once.</param>
    /// <param name="thereAndBack">Every second pass runs backwards.</param>
    public Tween Loops(int times, bool thereAndBack = false)
    {
        if (Core is not { } tween) return this;
        tween.Times = times == 0 ? 1 : times;
        tween.IsThereAndBack = thereAndBack;
        return this;
    }

    public Tween RealTime(bool isReal = true)
    {
        if (Core is { } tween) tween.IsRealTime = isReal;
        return this;
    }

    public Tween OnStart(Action action)
    {
        if (Core is { } tween) tween.Started = action;
        return this;
    }

    public Tween OnDone(Action action)
    {
        if (Core is { } tween) tween.Done = action;
        return this;
    }

    public Tween OnKilled(Action action)
    {
        if (Core is { } tween) tween.Killed = action;
        return this;
    }

    public void Kill() => Core?.Kill();

    /// <summary>Jumps to the end and raises the completion.</summary>
    public void Complete() => Core?.Complete();

    /// <summary>Ends when the tween does, whether it was completed or killed.</summary>
    public async GameTask End()
    {
        var tween = this;
        while (tween.IsPlaying) await Wait.NextFrame();
    }
}

public static class Tweens
{
    static TweenEngine Engine => Loop.Current.Tweening;

    public static Tween Number(float from, float to, float seconds, Action<float> set) =>
        Number(set, from, to, seconds, static (call, value) => call(value));

    /// <summary>With a target and a static setter a tween allocates nothing, even if it is restarted every frame.</summary>
    public static Tween Number<T>(T target, float from, float to, float seconds, Action<T, float> set) where T : class =>
        Start(ValueTween<T, float>.Take(target, from, to, set, static (a, b, t) => a + (b - a) * t), seconds);

    /// <summary>For counters beyond the exact range of a float.</summary>
    public static Tween Count<T>(T target, double from, double to, float seconds, Action<T, double> set) where T : class =>
        Start(ValueTween<T, double>.Take(target, from, to, set, static (a, b, t) => t >= 1 ? b : a + (b - a) * t), seconds);

    public static Tween Vector<T>(T target, Vector3 from, Vector3 to, float seconds, Action<T, Vector3> set) where T : class =>
        Start(ValueTween<T, Vector3>.Take(target, from, to, set, static (a, b, t) => a + (b - a) * t), seconds);

    public static Tween Vector<T>(T target, Vector2 from, Vector2 to, float seconds, Action<T, Vector2> set) where T : class =>
        Start(ValueTween<T, Vector2>.Take(target, from, to, set, static (a, b, t) => a + (b - a) * t), seconds);

    public static Tween Color<T>(T target, Drawing.Color from, Drawing.Color to, float seconds, Action<T, Drawing.Color> set) where T : class =>
        Start(ValueTween<T, Drawing.Color>.Take(target, from, to, set, static (a, b, t) => Drawing.Color.Mix(a, b, t)), seconds);

    public static Tween Call(float afterSeconds, Action action) => Sequence().Pause(afterSeconds).Call(action).Tween;

    public static Sequence Sequence() => new(Engine.Add(SequenceCore.Take()));

    public static void Kill(TweenId id) => Engine.Kill(id);

    public static void KillOf(object target) => Engine.KillOf(target);

    public static bool IsPlaying(TweenId id) => Engine.IsPlaying(id);

    internal static Tween Start(TweenCore core, float seconds)
    {
        core.Length = seconds;
        return new Tween(Engine.Add(core));
    }
}

/// <summary>Tweens, pauses and callbacks on one timeline. After a long frame all due callbacks run once, in order.</summary>
public readonly struct Sequence
{
    internal Sequence(TweenCore core) => Tween = new Tween(core);

    public Tween Tween { get; }

    SequenceCore? Core => Tween.Core as SequenceCore;

    /// <summary>Adds a tween at the end.</summary>
    public Sequence Append(Tween tween) => Insert(Core?.Length ?? 0, tween);

    /// <summary>Adds a tween that starts with the part added last.</summary>
    public Sequence Join(Tween tween) => Insert(Core?.LastStart ?? 0, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (tween.Core is { } part) Core?.Add(at, part);
        return this;
    }

    public Sequence Pause(float seconds)
    {
        if (Core is { } core) core.Length += MathF.Max(0, seconds);
        return this;
    }

    public Sequence Call(Action action) => CallAt(Core?.Length ?? 0, action);

    public Sequence CallAt(float at, Action action)
    {
        Core?.Add(at, action);
        return this;
    }

    public static implicit operator Tween(Sequence sequence) => sequence.Tween;
}

public abstract class TweenCore
{
    float elapsed;
    int passes;
    bool hasStarted;

    internal int Life { get; private set; }
    internal TweenId Id;
    internal Ease Ease;
    internal float Length;
    internal float Delay;
    internal int Times = 1;
    internal bool IsThereAndBack;
    internal bool IsRealTime;
    internal Action? Started;
    internal Action? Done;
    internal Action? Killed;

    internal virtual object? Target => null;
    internal bool IsOver { get; private set; }

    /// <summary>The whole time that it takes inside a sequence.</summary>
    internal float Span => Delay + Length * Math.Max(1, Times);

    internal void Step(float seconds)
    {
        if (Target is Objects.SceneObject { IsGone: true } or Objects.Component { IsGone: true })
        {
            Kill();
            return;
        }

        elapsed += seconds;
        if (elapsed < Delay) return;
        Begin();
        if (IsOver) return;

        int life = Life;
        float inside = elapsed - Delay;
        // An endless tween of length 0 plays one pass per frame, or this would never return.
        while (Length <= 0 || inside >= Length)
        {
            Show(1);
            if (Life != life || IsOver) return;
            passes++;
            if (Times > 0 && passes >= Times)
            {
                Finish();
                return;
            }
            NextPass();
            elapsed -= Length;
            inside -= Length;
            if (Length <= 0) return;
        }
        Show(inside / Length);
    }

    internal void Kill()
    {
        if (IsOver) return;
        IsOver = true;
        OnKill();
        if (Killed is { } killed) Guard.Run(killed);
    }

    internal void Complete()
    {
        if (IsOver) return;
        Begin();
        Show(1);
        if (!IsOver) Finish();
    }

    /// <summary>Puts a part of a sequence back to its start for the next pass.</summary>
    internal virtual void Rewind()
    {
        elapsed = 0;
        passes = 0;
        hasStarted = false;
        IsOver = false;
    }

    void Begin()
    {
        if (hasStarted) return;
        hasStarted = true;
        if (Started is { } started) Guard.Run(started);
    }

    void Finish()
    {
        IsOver = true;
        if (Done is { } done) Guard.Run(done);
    }

    void Show(float share)
    {
        bool isBackwards = IsThereAndBack && passes % 2 == 1;
        Apply(isBackwards ? 1 - share : share);
    }

    private protected abstract void Apply(float share);

    private protected virtual void NextPass() { }

    private protected virtual void OnKill() { }

    internal virtual void Release()
    {
        Life++;
        Rewind();
        Id = default;
        Ease = default;
        Length = Delay = 0;
        Times = 1;
        IsThereAndBack = IsRealTime = false;
        Started = Done = Killed = null;
    }
}

sealed class ValueTween<TTarget, TValue> : TweenCore where TTarget : class
{
    static readonly Stack<ValueTween<TTarget, TValue>> Free = new();

    TTarget? target;
    TValue from = default!;
    TValue to = default!;
    Action<TTarget, TValue> set = null!;
    Func<TValue, TValue, float, TValue> mix = null!;

    internal override object? Target => target;

    public static ValueTween<TTarget, TValue> Take(TTarget target, TValue from, TValue to, Action<TTarget, TValue> set, Func<TValue, TValue, float, TValue> mix)
    {
        var tween = Free.TryPop(out var free) ? free : new ValueTween<TTarget, TValue>();
        tween.target = target;
        tween.from = from;
        tween.to = to;
        tween.set = set;
        tween.mix = mix;
        return tween;
    }

    private protected override void Apply(float share) => set(target!, mix(from, to, Ease.At(share)));

    internal override void Release()
    {
        base.Release();
        target = null;
        Free.Push(this);
    }
}

sealed class SequenceCore : TweenCore
{
    static readonly Stack<SequenceCore> Free = new();

    readonly List<Part> parts = [];
    float time;

    public float LastStart { get; private set; }

    public static SequenceCore Take() => Free.TryPop(out var free) ? free : new SequenceCore();

    public void Add(float at, TweenCore tween)
    {
        Loop.Current.Tweening.HandOver(tween);
        LastStart = at;
        Length = MathF.Max(Length, at + tween.Span);
        Place(new Part(at, tween, null));
    }

    public void Add(float at, Action call)
    {
        Length = MathF.Max(Length, at);
        Place(new Part(at, null, call));
    }

    void Place(Part part)
    {
        int index = parts.Count;
        while (index > 0 && parts[index - 1].At > part.At) index--;
        parts.Insert(index, part);
    }

    private protected override void Apply(float share)
    {
        float before = time, now = share * Length;
        time = now;
        int life = Life;
        for (int i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            if (part.At > now) break;
            parts[i] = part with { HasBegun = true };
            if (part.Tween is { IsOver: false } tween)
            {
                tween.Step(now - (part.HasBegun ? before : part.At));
                // Summed frame times may fall just short of the part's end.
                if (share >= 1 && tween.Times > 0) tween.Complete();
            }
            else if (part.Call is { } call && !part.HasBegun)
            {
                Guard.Run(call);
            }
            if (Life != life || IsOver) return;
        }
    }

    private protected override void NextPass()
    {
        time = 0;
        for (int i = 0; i < parts.Count; i++)
        {
            parts[i].Tween?.Rewind();
            parts[i] = parts[i] with { HasBegun = false };
        }
    }

    private protected override void OnKill()
    {
        foreach (var part in parts) part.Tween?.Kill();
    }

    internal override void Rewind()
    {
        base.Rewind();
        NextPass();
    }

    internal override void Release()
    {
        foreach (var part in parts) part.Tween?.Release();
        parts.Clear();
        LastStart = 0;
        base.Release();
        Free.Push(this);
    }

    readonly record struct Part(float At, TweenCore? Tween, Action? Call, bool HasBegun = false);
}

public sealed class TweenEngine
{
    readonly List<TweenCore> running = [];

    public int Count => running.Count;

    internal TweenCore Add(TweenCore tween)
    {
        running.Add(tween);
        return tween;
    }

    /// <summary>Transfers the tween to a sequence, which then advances and releases it.</summary>
    internal void HandOver(TweenCore tween) => running.RemoveAt(running.LastIndexOf(tween));

    internal void Step()
    {
        var time = Loop.Current.Time;
        int count = running.Count;
        for (int i = 0; i < Math.Min(count, running.Count); i++)
        {
            var tween = running[i];
            if (tween.IsOver) continue;
            float seconds = tween.IsRealTime ? time.RealDelta : time.Delta;
            // At time scale 0 nothing advances, not even a callback due at 0 s.
            if (seconds <= 0) continue;
            try
            {
                tween.Step(seconds);
            }
            catch (Exception error)
            {
                Log.Error($"Tween {tween.Id.Name} of {tween.Target}", error);
                tween.Kill();
            }
        }

        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.IsOver) tween.Release();
            else running[kept++] = tween;
        }
        running.RemoveRange(kept, running.Count - kept);
    }

    internal void Kill(TweenId id)
    {
        for (int i = running.Count - 1; i >= 0; i--)
            if (i < running.Count && running[i].Id == id) running[i].Kill();
    }

    internal void KillOf(object target)
    {
        for (int i = running.Count - 1; i >= 0; i--)
            if (i < running.Count && ReferenceEquals(running[i].Target, target)) running[i].Kill();
    }

    internal bool IsPlaying(TweenId id)
    {
        foreach (var tween in running)
            if (!tween.IsOver && tween.Id == id) return true;
        return false;
    }
}
