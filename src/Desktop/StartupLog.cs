using System.Diagnostics;
using Thornvale.Engine.Raylib;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Ui.Splash;
using Thornvale.Game.World;

namespace Thornvale.Desktop;

/// <summary>Logs the time of each start-up phase, to diagnose slow or hanging starts.</summary>
static class StartupLog
{
    static readonly DateTimeOffset StartTime = Process.GetCurrentProcess().StartTime;

    public static void Note(string what)
    {
        double seconds = (TimeProvider.System.GetUtcNow() - StartTime).TotalSeconds;
        Log.Info(FormattableString.Invariant($"{what} after {seconds:0.00} s."));
    }

    /// <summary>Logged at start and exit, so that lost progress shows as a difference between two runs.</summary>
    public static void NotePlayer(string verb)
    {
        if (SplashManager.IsPlayerDataLoadDone) Log.Info($"{PDManager.Data.Profile.Nickname} {verb} with {PDManager.Data.Level.Exp} experience.");
    }

    public static async GameTask Follow(GameWindow window)
    {
        int before = window.FramesShown;
        await Note("The game data are there", () => SplashManager.IsReady && window.FramesShown > before);
        await Note("The player is logged in", static () => LogInManager.IsAuthDone);
        await Note("The player may enter", static () => SplashManager.IsPlayerDataLoadDone);
        NotePlayer("comes");
        await Note("The player has tapped", static () => SplashUI.Instance is not { IsLeaving: false });
        await Wait.Until(static () => InGameManager.IsInitialized);
        // The first frame is black, and catch-up frames are not drawn, so wait for a real one.
        await Wait.Frames(1);
        before = window.FramesShown;
        await Note("The game is shown", () => window.FramesShown > before);
        await Note("The first stage is shown", static () => InGameManager.BattleMode == eBattleMode.STAGE);
    }

    static async GameTask Note(string what, Func<bool> condition)
    {
        await Wait.Until(condition);
        Note(what);
    }
}
