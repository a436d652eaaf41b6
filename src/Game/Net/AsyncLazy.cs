using System.Runtime.CompilerServices;

namespace Thornvale.Game.Net;

/// <summary>A task that is started by its first reader and shared by all others. After a failure the next reader starts it again.</summary>
public sealed class AsyncLazy<TResult>(Func<Task<TResult>> taskFactory)
{
    readonly Lock gate = new();
    Task<TResult>? _task;

    /// <summary>True from the start until the task finishes.</summary>
    public bool IsRunning => _task is { IsCompleted: false };

    public Task<TResult> Task
    {
        get
        {
            lock (gate) return _task is null or { IsFaulted: true } or { IsCanceled: true } ? _task = taskFactory() : _task;
        }
    }

    public TaskAwaiter<TResult> GetAwaiter() => Task.GetAwaiter();

    public ConfiguredTaskAwaitable<TResult> ConfigureAwait(bool continueOnCapturedContext) => Task.ConfigureAwait(continueOnCapturedContext);
}
