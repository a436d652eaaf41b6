using System.Runtime.CompilerServices;

namespace Thornvale.Engine.Timing;

/// <summary>
/// The waits of tasks. Every wait, even one of 0, yields at least one frame. A cancelled wait resumes on a later tick, never inside the
/// cancelling call, and ends its task unless <see cref="WaitAwaitable.OrCancel"/> is used.
/// </summary>
public static class Wait
{
    public static WaitAwaitable Seconds(double seconds, CancellationToken token = default) => new(new WaitEntry
    {
        Kind = WaitKind.Scaled, Due = Loop.Current.Time.Total + seconds, Token = token,
    });

    public static WaitAwaitable RealSeconds(double seconds, CancellationToken token = default) => new(new WaitEntry
    {
        Kind = WaitKind.Real, Due = Loop.Current.Time.RealTotal + seconds, Token = token,
    });

    public static WaitAwaitable NextFrame(CancellationToken token = default) => Frames(1, token);

    public static WaitAwaitable Frames(int count, CancellationToken token = default) => new(new WaitEntry
    {
        Kind = WaitKind.Frames, Due = Loop.Current.Time.Frame + Math.Max(1, count), Token = token,
    });

    /// <summary>Resumes after this frame's drawing, or after the next one's when asked for by such a resumed task.</summary>
    public static WaitAwaitable EndOfFrame(CancellationToken token = default) => new(new WaitEntry
    {
        Kind = WaitKind.EndOfFrame, Token = token,
    });

    /// <summary>Tests the condition once a frame, from the next one on.</summary>
    public static WaitAwaitable Until(Func<bool> condition, CancellationToken token = default) => new(new WaitEntry
    {
        Kind = WaitKind.Condition, Condition = condition, Token = token,
    });
}

enum WaitKind : byte { Scaled, Real, Frames, EndOfFrame, Condition }

struct WaitEntry
{
    public WaitKind Kind;
    public double Due;
    public int AskedIn;
    public Func<bool>? Condition;
    public CancellationToken Token;
    public Action Resume;
}

public readonly struct WaitAwaitable
{
    readonly WaitEntry entry;

    internal WaitAwaitable(WaitEntry entry) => this.entry = entry;

    /// <summary>Returns true if the wait was cancelled, instead of ending the task.</summary>
    public Quiet OrCancel => new(this);

    public Awaiter GetAwaiter() => new(entry);

    public readonly struct Awaiter : ICriticalNotifyCompletion
    {
        readonly WaitEntry entry;

        internal Awaiter(WaitEntry entry) => this.entry = entry;

        internal CancellationToken Token => entry.Token;
        public bool IsCompleted => false;

        public void GetResult()
        {
            entry.Token.ThrowIfCancellationRequested();
            WaitQueue.ThrowFailedCondition();
        }

        public void OnCompleted(Action continuation) => UnsafeOnCompleted(continuation);

        public void UnsafeOnCompleted(Action continuation)
        {
            var asked = entry;
            asked.Resume = continuation;
            Loop.Current.Waits.Add(asked);
        }
    }

    public readonly struct Quiet(WaitAwaitable wait) : ICriticalNotifyCompletion
    {
        readonly Awaiter awaiter = wait.GetAwaiter();

        public Quiet GetAwaiter() => this;
        public bool IsCompleted => false;
        public bool GetResult() => awaiter.Token.IsCancellationRequested;
        public void OnCompleted(Action continuation) => awaiter.UnsafeOnCompleted(continuation);
        public void UnsafeOnCompleted(Action continuation) => awaiter.UnsafeOnCompleted(continuation);
    }
}

/// <summary>All waits of one loop, resumed in the order in which they were asked for.</summary>
public sealed class WaitQueue
{
    /// <summary>Absorbs rounding in summed frame times, which could make a wait last one frame longer.</summary>
    internal const double Tolerance = 1e-6;

    [ThreadStatic] static Exception? failedCondition;

    readonly Lane frame = new();
    readonly Lane end = new();

    public int Count => frame.Entries.Count + end.Entries.Count;

    internal void Add(WaitEntry entry)
    {
        var lane = entry.Kind == WaitKind.EndOfFrame ? end : frame;
        entry.AskedIn = lane == end ? end.Pass : Loop.Current.Time.Frame;
        lane.Entries.Add(entry);
    }

    internal void Resume(bool endOfFrame)
    {
        var lane = endOfFrame ? end : frame;
        lane.Pass++;
        int now = endOfFrame ? lane.Pass : Loop.Current.Time.Frame;
        var entries = lane.Entries;
        int count = entries.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            var entry = entries[i];
            if (entry.AskedIn < now && IsOver(entry)) Guard.Run(entry.Resume);
            else entries[kept++] = entry;
        }
        entries.RemoveRange(kept, count - kept);
    }

    internal static void ThrowFailedCondition()
    {
        if (failedCondition is not { } error) return;
        failedCondition = null;
        throw new InvalidOperationException("The condition of a wait failed.", error);
    }

    static bool IsOver(in WaitEntry entry)
    {
        if (entry.Token.IsCancellationRequested) return true;
        var time = Loop.Current.Time;
        return entry.Kind switch
        {
            WaitKind.Scaled => time.Scale > 0 && time.Total >= entry.Due - Tolerance,
            WaitKind.Real => time.RealTotal >= entry.Due - Tolerance,
            WaitKind.Frames => time.Frame >= entry.Due,
            WaitKind.Condition => Test(entry.Condition!),
            _ => true,
        };
    }

    static bool Test(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            failedCondition = error;
            return true;
        }
    }

    sealed class Lane
    {
        public readonly List<WaitEntry> Entries = [];
        public int Pass;
    }
}

/// <summary>Repeating loops that survive exceptions and always yield.</summary>
public static class Repeat
{
    public static GameTask EachFrame(Action step, CancellationToken token) => Every(0, step, token);

    /// <summary>Runs the step at once and then after each interval until cancelled; an error is logged and the next round comes.</summary>
    public static async GameTask Every(double seconds, Action step, CancellationToken token, bool realTime = false)
    {
        while (!token.IsCancellationRequested)
        {
            Guard.Run(step);
            bool isOver = await (realTime ? Wait.RealSeconds(seconds, token) : Wait.Seconds(seconds, token)).OrCancel;
            if (isOver) return;
        }
    }
}
