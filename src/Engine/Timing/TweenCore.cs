/*
 * Plays single tweens and sequences, both pooled objects driven by elapsed time. Step turns the
 * time into passes and a share from 0 to 1 for Apply, where ValueTween sets a mixed value and
 * SequenceCore steps its parts. Finish and Kill only mark the object as over; Release, called
 * later by the engine or the owning sequence, resets it and returns it to its pool. Setters and
 * hooks may end a tween in the middle of a step, so its state is checked again after they run.
 */
namespace Thornvale.Engine.Timing;

public abstract class TweenCore
{
    float elapsed;
    int passes;

    internal int Life { get; private set; }
    internal TweenId Id;
    internal Ease Ease;
    internal float Length;
    internal float Delay;
    internal int Times = 1;
    internal bool IsThereAndBack;
    internal bool IsRealTime;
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

        int life = Life;
        // With Delay 0.5, Length 1 and Times 3, an elapsed time of 2.7 gives 2.2 here: two passes
        // end with Show(1), then the third shows 0.2. Elapsed falls to 0.7, so the delay counts
        // only once.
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
        // Set before the hooks run, so that a Kill or Complete from inside them returns at once.
        IsOver = true;
        OnKill();
        if (Killed is { } killed) Guard.Run(killed);
    }

    internal void Complete()
    {
        if (IsOver) return;
        Show(1);
        // The setter may have killed the tween during Show, and then no completion follows.
        if (!IsOver) Finish();
    }

    /// <summary>Puts a part of a sequence back to its start for the next pass.</summary>
    internal virtual void Rewind()
    {
        elapsed = 0;
        passes = 0;
        IsOver = false;
    }

    void Finish()
    {
        IsOver = true;
        if (Done is { } done) Guard.Run(done);
    }

    void Show(float share)
    {
        // The second pass has passes at 1 and runs from 1 to 0, so two passes there and back end
        // on the start value.
        bool isBackwards = IsThereAndBack && passes % 2 == 1;
        Apply(isBackwards ? 1 - share : share);
    }

    private protected abstract void Apply(float share);

    private protected virtual void NextPass() { }

    private protected virtual void OnKill() { }

    internal virtual void Release()
    {
        // From here on, handles made earlier see a different Life and do nothing, even when the
        // object is taken from the pool again.
        Life++;
        Rewind();
        Id = default;
        Ease = default;
        Length = Delay = 0;
        Times = 1;
        IsThereAndBack = IsRealTime = false;
        Done = Killed = null;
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
        // The pool must not keep the target alive; Take sets the other fields anew.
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
        // The tween must still be in the engine's list, or RemoveAt throws; one that is already
        // part of a sequence cannot be added to another. Coming first, a failure leaves this
        // sequence unchanged.
        Loop.Current.Tweening.HandOver(tween);
        LastStart = at;
        // Span is read once, so a delay or loops set on the part later do not lengthen the
        // sequence. An endless part counts as one pass.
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
        // Keeps the parts sorted by At, on which the break in Apply relies. Parts with equal times
        // stay in the order in which they were added.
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
                // A part that begins gets only the time since its own start: placed at 1, it is
                // stepped by 0.2 when the sequence goes from 0.8 to 1.2, and by 0.3 when it goes
                // on to 1.5.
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
            // Rewind clears IsOver too, so parts that have finished play again.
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
        // Has to precede base.Release, whose Rewind calls NextPass: that would otherwise touch
        // parts already back in their pools.
        parts.Clear();
        LastStart = 0;
        base.Release();
        Free.Push(this);
    }

    readonly record struct Part(float At, TweenCore? Tween, Action? Call, bool HasBegun = false);
}
