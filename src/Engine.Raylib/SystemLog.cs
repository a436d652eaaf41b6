using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>Forwards the window library's messages to the game's log.</summary>
static unsafe class SystemLog
{
    public static void Connect()
    {
        Window.SetTraceLogLevel(TraceLogLevel.Warning);
        Window.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Write(int level, sbyte* text, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (level >= (int)TraceLogLevel.Error) Log.Error(message);
        else Log.Warn(message);
    }
}
