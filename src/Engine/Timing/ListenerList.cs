/*
 * Keeps delegates in the order they were added, in a list created by the first Add, and lends out
 * pooled copies for raising.
 */
using System.Buffers;

namespace Thornvale.Engine.Timing;

/// <summary>
/// The storage of <see cref="Callbacks"/>. PERF: each spawned unit adds and removes dozens of listeners, so neither allocates.
/// </summary>
struct ListenerList<T> where T : Delegate
{
    List<T>? listeners;

    public readonly int Count => listeners?.Count ?? 0;

    public void Add(T listener)
    {
        ArgumentNullException.ThrowIfNull(listener);
        // Equal delegates are the same listener, so adding one again moves it to the end.
        Remove(listener);
        (listeners ??= []).Add(listener);
    }

    public readonly void Remove(T listener) => listeners?.Remove(listener);

    public readonly void Clear() => listeners?.Clear();

    public readonly Snapshot Snap()
    {
        if (listeners is not { Count: > 0 }) return default;
        var copy = ArrayPool<T>.Shared.Rent(listeners.Count);
        listeners.CopyTo(copy);
        // The rented array may be longer than asked for, so the count goes with it.
        return new Snapshot(copy, listeners.Count);
    }

    public readonly ref struct Snapshot(T[]? copy, int count)
    {
        public ReadOnlySpan<T> Listeners => copy.AsSpan(0, count);

        public void Dispose()
        {
            // Clearing keeps the shared pool from holding on to the listeners' objects.
            if (copy is not null) ArrayPool<T>.Shared.Return(copy, clearArray: true);
        }
    }
}
