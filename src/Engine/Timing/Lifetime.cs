using System.Runtime.CompilerServices;

namespace Thornvale.Engine.Timing;

/// <summary>
/// How long an asynchronous sequence may go on: one run of a <see cref="Restartable"/>, or the time until an object or a component is
/// disabled. Wait through it, and return when a wait yields false, because the object may have been reused from a pool.
/// </summary>
public readonly struct Lifetime
{
    readonly Restartable? runs, owner;
    readonly int run, ownerRun;

    internal Lifetime(Restartable runs) => (this.runs, run, owner, ownerRun) = (runs, runs.Ended, runs, runs.Ended);

    internal Lifetime(Restartable runs, Lifetime owner) => (this.runs, run, this.owner, ownerRun) = (runs, runs.Ended, owner.runs, owner.run);

    public bool IsOver => runs?.Ended != run || owner?.Ended != ownerRun;

    /// <returns>False if it has ended meanwhile.</returns>
    public LifetimeWait Seconds(double seconds) => new(this, Wait.Seconds(seconds));

    /// <inheritdoc cref="Seconds"/>
    public LifetimeWait RealSeconds(double seconds) => new(this, Wait.RealSeconds(seconds));

    /// <inheritdoc cref="Seconds"/>
    public LifetimeWait EndOfFrame() => new(this, Wait.EndOfFrame());
}

/// <summary>Yields whether the lifetime still lasts after the wait.</summary>
public readonly struct LifetimeWait : ICriticalNotifyCompletion
{
    readonly Lifetime lifetime;
    readonly WaitAwaitable.Awaiter wait;

    internal LifetimeWait(Lifetime lifetime, WaitAwaitable wait) => (this.lifetime, this.wait) = (lifetime, wait.GetAwaiter());

    public bool IsCompleted => false;
    public LifetimeWait GetAwaiter() => this;
    public bool GetResult() => !lifetime.IsOver;
    public void OnCompleted(Action continuation) => wait.UnsafeOnCompleted(continuation);
    public void UnsafeOnCompleted(Action continuation) => wait.UnsafeOnCompleted(continuation);
}
