/*
 * Acts as both provider and logger, so all categories share one instance and its threshold of
 * Warning.
 */
using Microsoft.Extensions.Logging;
using Level = Microsoft.Extensions.Logging.LogLevel;

namespace Thornvale.Desktop;

/// <summary>Forwards the embedded server's warnings and errors to the game's log.</summary>
sealed class ServerLog : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public bool IsEnabled(Level logLevel) => logLevel >= Level.Warning;

    /// <summary>
    /// Critical entries are logged as errors too. LogFile counts errors, so one from the server
    /// makes the program's exit code 2.
    /// </summary>
    void ILogger.Log<TState>(Level logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
    {
        if (logLevel >= Level.Error) Log.Error($"Server: {formatter(state, exception)}", exception);
        else if (IsEnabled(logLevel)) Log.Warn($"Server: {formatter(state, exception)}");
    }

    public void Dispose() { }
}
