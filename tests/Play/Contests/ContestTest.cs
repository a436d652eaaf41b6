using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Play.Tests.Contests;

/// <summary>A player for whom the raid and the league are open, with weapons of every family.</summary>
public abstract class ContestTest : PlayTest
{
    protected static PlayerData Player => PDManager.Data;

    protected static long Held(eCurrencyType currency) => ItemSystem.GetAmount((int)currency);

    protected Adventurer Begin(GameRun game)
    {
        game.Enter();
        new FastForward(Machine, game).Enrich();
        FastForward.GoToStage(471);
        game.Play(3);
        var hero = new Adventurer(game);
        hero.ClosePopups();
        return hero;
    }

    /// <summary>Advances the clock to this many seconds from the end of the running season; seasons end on Mondays.</summary>
    protected void SleepUntilSeasonEnd(GameRun game, double offsetSeconds)
    {
        var now = Machine.Clock.GetUtcNow().UtcDateTime;
        var end = now.Date.AddDays(7 - ((int)now.DayOfWeek + 6) % 7);
        Sleep(game, (end - now).TotalSeconds + offsetSeconds);
    }

    /// <summary>Closes whatever has opened by itself afterwards.</summary>
    protected void Sleep(GameRun game, double seconds)
    {
        Machine.Clock.Pass(TimeSpan.FromSeconds(seconds));
        game.Play(5);
        if (PopupManager.GetOpened<PopupOfflineReward>() is { } offline) offline.OnClickClose();
        game.Play(2);
        new Adventurer(game).ClosePopups();
    }
}
