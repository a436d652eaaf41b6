/*
 * Queues callbacks posted by any thread until Drain runs them, while Await lets the draining
 * thread sleep until there is work.
 */
using System.Collections.Concurrent;

namespace Thornvale.Engine.Timing;

/// <summary>Runs continuations from other threads (network, files) on the loop.</summary>
sealed class LoopContext : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();

    public override void Post(SendOrPostCallback d, object? state)
    {
        // The queue needs no lock itself; this one keeps a pulse from falling between Await's
        // check and its wait, where it would be missed.
        lock (posted)
        {
            posted.Enqueue((d, state));
            Monitor.Pulse(posted);
        }
    }

    public override void Send(SendOrPostCallback d, object? state) =>
        throw new NotSupportedException("Sending to the main loop would block it; post instead.");

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Blocks until something is posted, or until the time-out.</summary>
    public void Await(TimeSpan atMost)
    {
        lock (posted)
        {
            if (posted.IsEmpty) Monitor.Wait(posted, atMost);
        }
    }

    public void Drain()
    {
        // The count is taken once, so callbacks that post again cannot keep Drain from ending.
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
            Guard.Run(next.Call.Invoke, next.State);
    }
}
