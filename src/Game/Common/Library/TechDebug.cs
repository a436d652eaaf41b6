/*
 * Passes messages to the engine log through conditional methods, so the symbols of the calling
 * code decide whether a call exists. Where it is dropped, its arguments are not evaluated either,
 * so they must have no side effects that the game needs. Plain messages get their text from Line,
 * the format methods from string.Format.
 */
using System.Diagnostics;
using JetBrains.Annotations;
using EngineLog = Thornvale.Engine.Log;

namespace Thornvale.Game.Common;

/// <summary>Logging whose calls, arguments included, are compiled only where the symbol TECH_DEBUG is defined.</summary>
public static class TechDebug
{
    const string Symbol = "TECH_DEBUG";

    /// <summary>
    /// Reads the attribute that the compiler puts on this assembly, not TECH_DEBUG, so it can be
    /// true while the log calls are dropped.
    /// </summary>
    [PublicAPI]
    public static bool IsDebugBuild =>
        Attribute.GetCustomAttribute(typeof(TechDebug).Assembly, typeof(DebuggableAttribute)) is DebuggableAttribute { IsJITOptimizerDisabled: true };

    [Conditional(Symbol)] public static void Log(object? message, SceneObject? context = null) => EngineLog.Info(Line(message, context));
    [Conditional(Symbol)] public static void LogWarning(object? message, SceneObject? context = null) => EngineLog.Warn(Line(message, context));
    [Conditional(Symbol)] public static void LogError(object? message, SceneObject? context = null) => EngineLog.Error(Line(message, context));
    [Conditional(Symbol)] public static void LogException(Exception exception, SceneObject? context = null) => EngineLog.Error(exception.Message, exception);

    /// <summary>
    /// The format is parsed even without arguments, so a literal brace must be doubled or
    /// string.Format throws.
    /// </summary>
    [Conditional(Symbol)] public static void LogFormat(string format, params object?[] args) => EngineLog.Info(string.Format(format, args));
    [Conditional(Symbol)] public static void LogWarningFormat(string format, params object?[] args) => EngineLog.Warn(string.Format(format, args));
    [Conditional(Symbol)] public static void LogErrorFormat(string format, params object?[] args) => EngineLog.Error(string.Format(format, args));

    [Conditional(Symbol)] public static void LogFormat(SceneObject context, string format, params object?[] args) => EngineLog.Info(string.Format(format, args));
    [Conditional(Symbol)] public static void LogErrorFormat(SceneObject context, string format, params object?[] args) => EngineLog.Error(string.Format(format, args));

    [Conditional(Symbol)]
    public static void LogWarningFormat(SceneObject context, string format, params object?[] args) => EngineLog.Warn(Line(string.Format(format, args), context));

    [Conditional(Symbol)]
    public static void LogFormat(LogLevel logType, string format, params object?[] args)
    {
        string line = string.Format(format, args);
        // Levels other than Error and Warning are logged as information.
        if (logType == LogLevel.Error) EngineLog.Error(line);
        else if (logType == LogLevel.Warning) EngineLog.Warn(line);
        else EngineLog.Info(line);
    }

    /// <summary>
    /// A null message becomes empty text; "hit" with a context that prints as "Boss" gives "hit
    /// (Boss)".
    /// </summary>
    static string Line(object? message, SceneObject? context) => context is null ? $"{message}" : $"{message} ({context})";
}
