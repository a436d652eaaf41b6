using System.Diagnostics;
using EngineLog = Thornvale.Engine.Log;

namespace Thornvale.Game.Common;

/// <summary>Writes tagged lines to the log.</summary>
public static class LibDebug
{
    public static void Log(object? msg) => EngineLog.Info($"[LibDebug_Log] : <color=green>{msg}</color>");
    public static void LogWarning(object? msg) => EngineLog.Warn($"[LibDebug_LogWarning] : <color=yellow>{msg}</color>");
    public static void LogError(object? msg) => EngineLog.Error($"[LibDebug_LogError] : <color=red>{msg}</color>");
    public static void LogCrashtics(object? message) => EngineLog.Error($"[LibDebug_LogCrashtics] : {message}");
    public static void LogException(Exception e, SceneObject? context = null) => EngineLog.Error(context?.ToString() ?? e.Message, e);

    /// <summary>Logs a failed condition. Calls are compiled only where LIB_DEBUG is defined, which the shipped game does not do.</summary>
    [Conditional("LIB_DEBUG")]
    public static void Assert(bool condition, object? message = null)
    {
        if (!condition) LogError(message ?? "Assertion failed");
    }
}
