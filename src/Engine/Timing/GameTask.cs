/*
 * Implements awaitable tasks on pooled cores. An async method starts on its caller's stack; at the
 * first unfinished wait the builder's Resume takes a TaskRunner, copies the state machine into it
 * and hands the runner's MoveNext to the awaiter. When the method ends, the builder calls Finish,
 * which runs the waiters at once or, if there are none, leaves the core to SweepFinished. A
 * GameTask is only a handle of a core and its Life, so a handle to a reused core is recognised by
 * the changed number. Finished and the free lists are static and have no locks, so all of this
 * must run on one thread.
 */
using System.Runtime.CompilerServices;

namespace Thornvale.Engine.Timing;

/// <summary>
/// An asynchronous sequence without an owner. It runs at once up to its first unfinished wait and resumes in the loop's frames; only a
/// cancelled token ends it early. An exception that is not awaited is logged; a cancellation is silent.
/// </summary>
[AsyncMethodBuilder(typeof(GameTaskBuilder))]
public readonly struct GameTask
{
    readonly TaskCore? core;
    readonly int life;

    internal GameTask(TaskCore core)
    {
        this.core = core;
        life = core.Life;
    }

    public static GameTask Done => default;

    /// <summary>
    /// Life is compared before core.IsDone is asked, because after reuse that flag tells of another
    /// run.
    /// </summary>
    public bool IsDone => core is null || core.Life != life || core.IsDone;

    public Awaiter GetAwaiter() => new(core is null || core.Life != life ? null : core);

    public readonly struct Awaiter : ICriticalNotifyCompletion
    {
        readonly TaskCore? core;

        internal Awaiter(TaskCore? core) => this.core = core;

        public bool IsCompleted => core is null || core.IsDone;
        public void GetResult() => core?.TakeResult();
        /// <summary>
        /// Compiled awaits call this only after IsCompleted was false, so there is a core.
        /// </summary>
        public void OnCompleted(Action continuation) => core!.Then(continuation);
        public void UnsafeOnCompleted(Action continuation) => core!.Then(continuation);
    }
}

/// <inheritdoc cref="GameTask"/>
[AsyncMethodBuilder(typeof(GameTaskBuilder<>))]
public readonly struct GameTask<T>
{
    readonly TaskCore<T>? core;
    readonly int life;
    /// <summary>
    /// The value of a method that finished without waiting. Such a task has no core and can be
    /// awaited repeatedly.
    /// </summary>
    readonly T? result;

    internal GameTask(TaskCore<T> core)
    {
        this.core = core;
        life = core.Life;
        result = default;
    }

    public GameTask(T result)
    {
        this.result = result;
        core = null;
        life = 0;
    }

    public bool IsDone => core is null || core.Life != life || core.IsDone;

    public Awaiter GetAwaiter() => new(this);

    public readonly struct Awaiter : ICriticalNotifyCompletion
    {
        readonly GameTask<T> task;

        internal Awaiter(GameTask<T> task) => this.task = task;

        public bool IsCompleted => task.IsDone;

        public T GetResult()
        {
            if (task.core is null) return task.result!;
            // Reuse has cleared the value, so a stale handle cannot complete quietly as that of a
            // GameTask does.
            if (task.core.Life != task.life) throw new InvalidOperationException("A task's result was taken twice; keep it in a variable.");
            return task.core.TakeValue();
        }

        public void OnCompleted(Action continuation) => task.core!.Then(continuation);
        public void UnsafeOnCompleted(Action continuation) => task.core!.Then(continuation);
    }
}

/// <summary>The awaitable state of a running task. Cores are pooled; a generation number distinguishes old handles.</summary>
public abstract class TaskCore
{
    static readonly List<TaskCore> Finished = [];

    Exception? error;
    Action? continuation;
    List<Action>? moreContinuations;
    bool isWatched;
    /// <summary>
    /// Keeps TakeResult from pooling the core while Finished still lists it, which would pool it
    /// twice, or while other waiters have yet to read it.
    /// </summary>
    bool waitsForSweep;

    internal int Life { get; private set; }
    internal bool IsDone { get; private set; }
    internal Action MoveNext { get; private protected set; } = null!;

    internal void Then(Action next)
    {
        isWatched = true;
        if (IsDone) next();
        else if (continuation is null) continuation = next;
        else (moreContinuations ??= []).Add(next);
    }

    internal void Finish(Exception? failure = null)
    {
        error = failure;
        IsDone = true;
        if (continuation is null)
        {
            // Nobody waits yet, but the task may still be awaited before the sweep, so the core
            // keeps its state until then.
            waitsForSweep = true;
            Finished.Add(this);
            return;
        }

        // The first waiter may pool this core through TakeResult, and another method may take it
        // at once. So the fields are emptied before the call, and only locals are used after it.
        var first = continuation;
        var more = moreContinuations;
        continuation = null;
        moreContinuations = null;
        // With several waiters the core must outlive the first, so it is left to the garbage collector.
        waitsForSweep = more is not null;
        first();
        if (more is null) return;
        foreach (var next in more) next();
    }

    internal void TakeResult()
    {
        isWatched = true;
        // Throwing comes before Reuse, so a failed core never returns to the pool, and each
        // further await of it throws again.
        if (error is not null) System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(error);
        if (!waitsForSweep) Reuse();
    }

    /// <summary>Runs once per frame: logs unobserved failures and returns the other finished cores to the pool.</summary>
    internal static void SweepFinished()
    {
        for (int i = 0; i < Finished.Count; i++)
        {
            var core = Finished[i];
            if (core.error is null) core.ReuseUnwatched();
            else if (!core.isWatched && core.error is not OperationCanceledException) Log.Error($"Task {core}", core.error);
        }
        Finished.Clear();
    }

    private protected virtual void ReuseUnwatched() => Reuse();

    private protected virtual void Reuse()
    {
        // Invalidates the handles to the run that ended.
        Life++;
        IsDone = false;
        isWatched = false;
        waitsForSweep = false;
        error = null;
    }
}

public abstract class TaskCore<T> : TaskCore
{
    T? value;

    internal void Finish(T result)
    {
        // Must be set first, because Finish may run the waiter that takes the value before it
        // returns.
        value = result;
        Finish();
    }

    internal T TakeValue()
    {
        // Read before TakeResult, which may clear it through Reuse.
        var taken = value!;
        TakeResult();
        return taken;
    }

    // Its result may still be asked for in a later frame.
    private protected override void ReuseUnwatched() { }

    private protected override void Reuse()
    {
        base.Reuse();
        value = default;
    }
}

/// <summary>
/// Holds the state machine of an async method between its waits. The free list is static per
/// TMachine, so each machine type has a pool of its own, linked through nextFree.
/// </summary>
sealed class TaskRunner<TMachine> : TaskCore where TMachine : IAsyncStateMachine
{
    static TaskRunner<TMachine>? free;
    TaskRunner<TMachine>? nextFree;
    TMachine? machine;

    /// <summary>
    /// The delegate is made once per runner and reads the field when called, so it also serves
    /// machines held later. The field must stay writable, since MoveNext changes a struct machine
    /// in place.
    /// </summary>
    TaskRunner() => MoveNext = () => machine!.MoveNext();

    public static TaskRunner<TMachine> Take()
    {
        if (free is not { } runner) return new TaskRunner<TMachine>();
        free = runner.nextFree;
        return runner;
    }

    public void Hold(TMachine running) => machine = running;

    private protected override void Reuse()
    {
        base.Reuse();
        machine = default;
        (nextFree, free) = (free, this);
    }

    public override string ToString() => TaskName.Of(typeof(TMachine));
}

/// <summary>
/// Returns to its pool only when it finished with exactly one waiter, which then took the value;
/// otherwise the garbage collector gets it.
/// </summary>
sealed class TaskRunner<TMachine, T> : TaskCore<T> where TMachine : IAsyncStateMachine
{
    static TaskRunner<TMachine, T>? free;
    TaskRunner<TMachine, T>? nextFree;
    TMachine? machine;

    TaskRunner() => MoveNext = () => machine!.MoveNext();

    public static TaskRunner<TMachine, T> Take()
    {
        if (free is not { } runner) return new TaskRunner<TMachine, T>();
        free = runner.nextFree;
        return runner;
    }

    public void Hold(TMachine running) => machine = running;

    private protected override void Reuse()
    {
        base.Reuse();
        machine = default;
        (nextFree, free) = (free, this);
    }

    public override string ToString() => TaskName.Of(typeof(TMachine));
}

/// <summary>
/// Carries the exception of a method that threw before its first unfinished wait and so has no
/// runner. It has no MoveNext, and its error keeps it out of reuse.
/// </summary>
sealed class FailedTask : TaskCore;

sealed class FailedTask<T> : TaskCore<T>;

static class TaskName
{
    /// <summary>'Hero.Attack' from the compiler's 'Hero+&lt;Attack&gt;d__12'.</summary>
    public static string Of(Type machine)
    {
        string name = machine.Name;
        int start = name.IndexOf('<'), end = name.IndexOf('>');
        return $"{machine.DeclaringType?.Name}.{(start >= 0 && end > start ? name[(start + 1)..end] : name)}";
    }
}

public struct GameTaskBuilder
{
    TaskCore? core;

    public static GameTaskBuilder Create() => default;

    public readonly GameTask Task => core is null ? default : new GameTask(core);

    public readonly void Start<TMachine>(ref TMachine machine) where TMachine : IAsyncStateMachine => machine.MoveNext();
    /// <summary>
    /// Nothing to do, because Resume itself puts the machine into its runner.
    /// </summary>
    public readonly void SetStateMachine(IAsyncStateMachine machine) { }
    public readonly void SetResult() => core?.Finish();

    public void SetException(Exception error)
    {
        core ??= new FailedTask();
        core.Finish(error);
    }

    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion where TMachine : IAsyncStateMachine =>
        awaiter.OnCompleted(Resume(ref machine));

    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion where TMachine : IAsyncStateMachine =>
        awaiter.UnsafeOnCompleted(Resume(ref machine));

    Action Resume<TMachine>(ref TMachine machine) where TMachine : IAsyncStateMachine
    {
        // From the second wait on the machine already runs inside its runner, so it is not copied
        // again.
        if (core is not null) return core.MoveNext;

        var runner = TaskRunner<TMachine>.Take();
        core = runner; // before the copy below, so that the copy's builder knows it too
        runner.Hold(machine);
        return runner.MoveNext;
    }
}

/// <summary>
/// Works like GameTaskBuilder, but a method that never had to wait leaves its value in result, and
/// Task puts it into the handle without a core.
/// </summary>
public struct GameTaskBuilder<T>
{
    TaskCore<T>? core;
    T? result;

    public static GameTaskBuilder<T> Create() => default;

    public readonly GameTask<T> Task => core is null ? new GameTask<T>(result!) : new GameTask<T>(core);

    public readonly void Start<TMachine>(ref TMachine machine) where TMachine : IAsyncStateMachine => machine.MoveNext();
    public readonly void SetStateMachine(IAsyncStateMachine machine) { }

    public void SetResult(T value)
    {
        if (core is null) result = value;
        else core.Finish(value);
    }

    public void SetException(Exception error)
    {
        core ??= new FailedTask<T>();
        core.Finish(error);
    }

    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion where TMachine : IAsyncStateMachine =>
        awaiter.OnCompleted(Resume(ref machine));

    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion where TMachine : IAsyncStateMachine =>
        awaiter.UnsafeOnCompleted(Resume(ref machine));

    Action Resume<TMachine>(ref TMachine machine) where TMachine : IAsyncStateMachine
    {
        if (core is not null) return core.MoveNext;

        var runner = TaskRunner<TMachine, T>.Take();
        // Set before Hold copies the machine; otherwise the copy's SetResult would find no core,
        // and the waiters would never resume.
        core = runner;
        runner.Hold(machine);
        return runner.MoveNext;
    }
}
