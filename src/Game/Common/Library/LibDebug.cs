/*
 * Hands each message to the engine log under a tag that names the method called; nothing here is
 * conditional, so the calls stay in every build.
 */
using JetBrains.Annotations;
using EngineLog = Thornvale.Engine.Log;

namespace Thornvale.Game.Common;

/// <summary>Writes tagged lines to the log.</summary>
[PublicAPI]
public static class LibDebug
{
    public static void Log(object? msg) => EngineLog.Info($"[LibDebug_Log] : <color=green>{msg}</color>");
    public static void LogWarning(object? msg) => EngineLog.Warn($"[LibDebug_LogWarning] : <color=yellow>{msg}</color>");
    public static void LogError(object? msg) => EngineLog.Error($"[LibDebug_LogError] : <color=red>{msg}</color>");
    public static void LogCrashtics(object? message) => EngineLog.Error($"[LibDebug_LogCrashtics] : {message}");
    /// <summary>
    /// The context's text, if there is any, takes the place of the exception's message; the
    /// exception itself is passed on either way.
    /// </summary>
    public static void LogException(Exception e, SceneObject? context = null) => EngineLog.Error(context?.ToString() ?? e.Message, e);

    /// <summary>Checks nothing.</summary>
    public static void Assert(bool condition, object? message = null) { }
}
