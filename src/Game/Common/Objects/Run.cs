using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>
/// A deferred callback and its handle. After <see cref="Abort"/> the callback is skipped, but the handle is only done when its wait has
/// passed.
/// </summary>
public sealed class Run
{
    bool isAborted;

    Run(string? calleeName = null) => CalleeName = calleeName;

    /// <summary>The caller's name, for the log.</summary>
    public string? CalleeName { get; }

    public bool IsDone { get; private set; }

    /// <summary>In game time; never inside this call, not even for 0.</summary>
    public static Run After(float delay, Action callback) => Once(Pause.Seconds(delay), callback);

    public static Run AfterRealtime(float delay, Action callback, string? calleeName = null) =>
        Once(Pause.RealSeconds(delay), callback, calleeName);

    /// <summary>Starts the routine and calls back when it has ended.</summary>
    public static Run AfterCoroutine(IEnumerator<Pause> routine, Action? callback) =>
        Once(Pause.After(RoutineRunner<Run>.StartCoroutine(routine)), callback);

    [PublicAPI]
    public static Run Coroutine(IEnumerator<Pause> routine) => AfterCoroutine(routine, null);

    /// <summary>Calls back at the end of this frame, after drawing.</summary>
    public static Run NextFrame(Action callback) => Once(Pause.EndOfFrame, callback);

    [PublicAPI]
    public static Run NextUpdate(Action callback) => Once(Pause.Frame, callback);

    /// <summary>The same as <see cref="NextUpdate"/>, because the simulation runs one fixed step per frame.</summary>
    [PublicAPI]
    public static Run NextFixedUpdate(Action callback) => Once(Pause.Frame, callback);

    public static Run Wait(Func<bool> predicate, Action callback) => Once(Pause.Until(predicate), callback);

    /// <summary>Calls back at once and then once per frame until aborted.</summary>
    public static Run EachFrame(Action callback) => Every(0, 0, callback);

    /// <inheritdoc cref="Every(float, float, int, Action)"/>
    public static Run Every(float initialDelay, float period, Action callback) => Every(initialDelay, period, 0, callback);

    /// <summary>
    /// Positive times are seconds of game time, negative ones frames: -3 is three frames. An initial delay of 0 calls back inside
    /// this call; a period is one frame at least.
    /// </summary>
    /// <param name="count">The number of calls; 0 repeats until aborted.</param>
    public static Run Every(float initialDelay, float period, int count, Action callback)
    {
        var run = new Run();
        return run.Start(run.Repeat(initialDelay, period, count == 0 ? int.MaxValue : count, callback));
    }

    /// <summary>Calls back once a frame with the progress, from just above 0 to exactly 1.</summary>
    public static Run Lerp(float duration, Action<float> callback)
    {
        var run = new Run();
        return run.Start(run.Progress(duration, callback));
    }

    public void Abort() => isAborted = true;

    /// <summary>Calls back when this run is done, also if it was aborted.</summary>
    [PublicAPI]
    public Run ExecuteWhenDone(Action callback)
    {
        var run = new Run();
        return run.Start(run.Follow(this, callback));
    }

    /// <summary>A routine that ends when this run is done, for another routine to wait on.</summary>
    [PublicAPI]
    public Routine WaitFor() => RoutineRunner<Run>.StartCoroutine(new Run().Follow(this, null));

    static Run Once(Pause pause, Action? callback, string? calleeName = null)
    {
        var run = new Run(calleeName);
        return run.Start(run.CallAfter(pause, callback));
    }

    Run Start(IEnumerator<Pause> steps)
    {
        RoutineRunner<Run>.StartCoroutine(steps);
        return this;
    }

    // The finally blocks complete the handle even if the callback throws, so that nothing waits for it forever.

    IEnumerator<Pause> CallAfter(Pause pause, Action? callback)
    {
        yield return pause;
        try
        {
            if (!isAborted) callback?.Invoke();
        }
        finally
        {
            IsDone = true;
        }
    }

    IEnumerator<Pause> Repeat(float initialDelay, float period, int count, Action callback)
    {
        try
        {
            if (initialDelay > 0) yield return Pause.Seconds(initialDelay);
            else for (int frame = Frames(initialDelay); frame > 0; frame--) yield return Pause.Frame;

            for (; count > 0 && !isAborted; count--)
            {
                callback();
                if (period > 0) yield return Pause.Seconds(period);
                else for (int frame = Math.Max(1, Frames(period)); frame > 0; frame--) yield return Pause.Frame;
            }
        }
        finally
        {
            IsDone = true;
        }
    }

    IEnumerator<Pause> Progress(float duration, Action<float> callback)
    {
        try
        {
            for (float share = 0; share < 1;)
            {
                share = duration > 0 ? Math.Clamp(share + Time.Delta / duration, 0, 1) : 1;
                if (!isAborted) callback(share);
                yield return Pause.Frame;
            }
        }
        finally
        {
            IsDone = true;
        }
    }

    IEnumerator<Pause> Follow(Run other, Action? callback)
    {
        while (!other.IsDone) yield return Pause.Frame;
        try
        {
            if (!isAborted) callback?.Invoke();
        }
        finally
        {
            IsDone = true;
        }
    }

    static int Frames(float time) => (int)MathF.Round(-time);
}
