using System.Diagnostics;
using Thornvale.Engine.Raylib;
using Thornvale.Game.App;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Ui.Splash;
using Thornvale.Game.World;

namespace Thornvale.Desktop;

/// <summary>Writes into the log when each stretch of the start is done, so that a slow one or one that never ends can be told.</summary>
static class StartWatch
{
    static readonly DateTimeOffset Begun = Process.GetCurrentProcess().StartTime;

    public static void Note(string what)
    {
        double seconds = (TimeProvider.System.GetUtcNow() - Begun).TotalSeconds;
        Log.Info(FormattableString.Invariant($"{what} after {seconds:0.00} s."));
    }

    /// <summary>Progress that was lost between two runs shows as a difference between the lines of both.</summary>
    public static void NotePlayer(string does)
    {
        if (SplashManager.IsPlayerDataLoadDone) Log.Info($"{PDManager.Data.Profile.Nickname} {does} with {PDManager.Data.Level.Exp} experience.");
    }

    public static async GameTask Follow(GameWindow window)
    {
        await Note("The game data are there", static () => SplashManager.IsReady);
        await Note("The player is logged in", static () => LogInManager.IsAuthDone);
        await Note("The player may enter", static () => SplashManager.IsPlayerDataLoadDone);
        NotePlayer("comes");
        await Note("The player has tapped", static () => SplashUI.Instance is not { IsLeaving: false });
        await Wait.Until(static () => InGameManager.IsInitialized);
        // Frames that only catch up aren't drawn.
        int before = window.Pictures;
        await Note("The first stage is shown", () => window.Pictures > before);
    }

    static async GameTask Note(string what, Func<bool> isSo)
    {
        await Wait.Until(isSo);
        Note(what);
    }
}
