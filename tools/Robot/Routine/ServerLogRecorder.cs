/*
 * Sorts the server's log lines into two thread-safe queues, which can be read while the server
 * still logs. The category name fixes a logger's lowest level when it is created, and the level of
 * each line then picks the queue.
 */
using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;
using Level = Microsoft.Extensions.Logging.LogLevel;

namespace Thornvale.Robot;

/// <summary>Collects the server's errors, and the other lines that our own server code logs, such as refusals.</summary>
public sealed class ServerLogRecorder : ILoggerProvider
{
    public ConcurrentQueue<string> Errors { get; } = [];
    public ConcurrentQueue<string> Remarks { get; } = [];

    /// <summary>
    /// A category that starts with "Thornvale" is kept from Information up and any other from Error
    /// up, so a warning from a framework category is dropped.
    /// </summary>
    public ILogger CreateLogger(string categoryName) => new Logger(this, categoryName.StartsWith(nameof(Thornvale)) ? Level.Information : Level.Error);

    public void Dispose() { }

    sealed class Logger(ServerLogRecorder recorder, Level lowest) : ILogger
    {
        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

        public bool IsEnabled(Level logLevel) => logLevel >= lowest;

        public void Log<TState>(Level logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
        {
            if (IsEnabled(logLevel))
                (logLevel >= Level.Error ? recorder.Errors : recorder.Remarks).Enqueue($"server: {formatter(state, exception)} {exception}");
        }
    }
}
