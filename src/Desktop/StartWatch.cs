using System.Diagnostics;
using Thornvale.Game.App;

namespace Thornvale.Desktop;

/// <summary>Writes into the log when each stretch of the start is done, so that a slow one or one that never ends can be told.</summary>
static class StartWatch
{
    static readonly DateTimeOffset Begun = Process.GetCurrentProcess().StartTime;

    public static void Note(string what)
    {
        double seconds = (TimeProvider.System.GetUtcNow() - Begun).TotalSeconds;
        Log.Info(FormattableString.Invariant($"{what} after {seconds:0.00} s ({Environment.CpuUsage.TotalTime.TotalSeconds:0.00} s of work)."));
    }

    public static async GameTask Follow()
    {
        await Note("The game data are there", static () => SplashManager.IsReady);
        await Note("The player is logged in", static () => LogInManager.IsAuthDone);
        await Note("The player may enter", static () => SplashManager.IsPlayerDataLoadDone);
        await Note("The first stage is shown", static () => InGameManager.IsInitialized);
    }

    static async GameTask Note(string what, Func<bool> isSo)
    {
        await Wait.Until(isSo);
        await Wait.EndOfFrame();
        Note(what);
    }
}
