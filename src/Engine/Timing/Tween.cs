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
