namespace Thornvale.Engine.Tests;

/// <summary>
/// A fresh loop for each test. A logged error that the test did not expect fails it. A test that waits for other threads must play a frame
/// before starting them; otherwise their continuations are posted to the test runner, which deadlocks.
/// </summary>
public abstract class LoopTest : IDisposable
{
    readonly List<LogLine> errors = [];
    string? expected;

    protected LoopTest(LoopSettings? settings = null)
    {
        Log.Written += Watch;
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        Loop = new Loop(settings);
    }

    protected Loop Loop { get; }

    /// <summary>Announces that at least one error containing this text will be logged.</summary>
    protected void ExpectError(string text) => expected = text;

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
        if (expected is not null) Assert.Contains(errors, line => line.ToString().Contains(expected));
        else Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }

    void Watch(LogLine line)
    {
        if (line.Level == LogLevel.Error) errors.Add(line);
    }
}
