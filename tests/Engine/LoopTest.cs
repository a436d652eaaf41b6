using System.Runtime.CompilerServices;

namespace Thornvale.Engine.Tests;

/// <summary>
/// A fresh loop for each test. A logged error that the test did not expect fails it. A test that waits for other threads must play a frame
/// before starting them; otherwise their continuations are posted to the test runner, which deadlocks.
/// </summary>
public abstract class LoopTest : IDisposable
{
    readonly List<LogLine> errors = [];
    readonly List<string> expected = [];

    protected LoopTest(LoopSettings? settings = null)
    {
        Log.Written += Watch;
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        Loop = new Loop(settings);
    }

    protected Loop Loop { get; }

    /// <summary>Added to the message when <see cref="Until"/> waits in vain.</summary>
    protected virtual string Situation => "";

    /// <summary>An error that contains this text must be logged, now or later, and does not fail the test.</summary>
    protected void ExpectError(string text) => expected.Add(text);

    /// <summary>Plays a frame.</summary>
    protected virtual void Step(float seconds = 1f / Loop.FramesPerSecond) => Loop.Step(seconds);

    protected void Play(double seconds, float frame = 1f / Loop.FramesPerSecond)
    {
        for (long frames = (long)Math.Round(seconds / frame); frames > 0; frames--) Step(frame);
    }

    /// <summary>Plays until the condition holds, or fails.</summary>
    /// <returns>How many seconds it took.</returns>
    protected double Until(Func<bool> isSo, double seconds = 30, float frame = 1f / Loop.FramesPerSecond,
        [CallerArgumentExpression(nameof(isSo))] string wish = "")
    {
        double start = Time.RealTotal;
        for (; !isSo(); Step(frame))
            if (Time.RealTotal > start + seconds) Assert.Fail($"Not within {seconds} s{Situation}: {wish}");
        return Time.RealTotal - start;
    }

    protected SceneObject New(string name = "Thing", SceneObject? parent = null) => new(name, parent);

    /// <summary>
    /// The bytes that the action allocates on this thread. It collects first: a background collection would else count what is left of the
    /// thread's buffer, up to 8 kB, as allocated.
    /// </summary>
    protected static long AllocatedBy(Action action)
    {
        GC.Collect();
        long before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public void Dispose()
    {
        Loop.Dispose();
        Log.Written -= Watch;
        Assert.All(expected, text => Assert.Contains(errors, line => line.ToString().Contains(text)));
        Assert.DoesNotContain(errors, line => !expected.Exists(line.ToString().Contains));
        GC.SuppressFinalize(this);
    }

    void Watch(LogLine line)
    {
        if (line.Level == LogLevel.Error) errors.Add(line);
    }
}
