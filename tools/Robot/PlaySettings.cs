using System.Diagnostics;

namespace Thornvale.Robot;

/// <summary>What ./play sets for the game's process, for programs that are started without it.</summary>
public static class PlaySettings
{
    public static void Set(ProcessStartInfo start) => start.Environment["DOTNET_EnableWriteXorExecute"] = "0";
}
