using System.Collections.Concurrent;

namespace Thornvale.Engine.Timing;

/// <summary>Runs continuations from other threads (network, files) on the loop.</summary>
sealed class LoopContext : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();

    public bool HasWork => !posted.IsEmpty;

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state) =>
        throw new NotSupportedException("Sending to the main loop would block it; post instead.");

    public override SynchronizationContext CreateCopy() => this;

    public void Drain()
    {
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
            Guard.Run(next.Call.Invoke, next.State);
    }
}
