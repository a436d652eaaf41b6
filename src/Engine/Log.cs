/*
 * Wraps each message in a LogLine and passes it at once to the listeners of one static event,
 * keeping no history.
 */
namespace Thornvale.Engine;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogLine(LogLevel Level, string Text, Exception? Error)
{
    public override string ToString() => Error is null ? $"{Level}: {Text}" : $"{Level}: {Text}\n{Error}";
}

/// <summary>The developer log. <see cref="Written"/> may be raised on any thread.</summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(new LogLine(LogLevel.Info, text, null));
    public static void Warn(string text) => Write(new LogLine(LogLevel.Warning, text, null));
    public static void Error(string text, Exception? error = null) => Write(new LogLine(LogLevel.Error, text, error));

    /// <summary>
    /// With no listener the line is lost. Listeners run inside the logging call, so an exception
    /// from one reaches the caller.
    /// </summary>
    static void Write(LogLine line) => Written?.Invoke(line);
}
