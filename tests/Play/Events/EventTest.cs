using Thornvale.Game.Battle.Core;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Events;

/// <summary>
/// A player to whom both events are open. The machine's first day is the 24th of an ice dream and the 10th of a festival; both end
/// with the fifth day from then.
/// </summary>
public abstract class EventTest : PlayTest
{
    protected static readonly TimeSpan UntilNextSeason = TimeSpan.FromDays(5);

    protected static PlayerData Player => PDManager.Data;

    protected static long Amount(eCurrencyType currency) => ItemSystem.GetAmount((int)currency);

    protected static bool IsLit(string badge) => RedDotManager.GetRedDot(badge)!.value;

    protected static void Save(GameRun game)
    {
        var saving = PDManager.TrySaveImmediatelyAll();
        game.Until(() => saving.IsDone, "the save");
    }

    protected void Play(Action<GameRun> play) => Play(Machine.Address, play);

    protected void Play(Uri server, Action<GameRun> play, string language = "en") => Run(server, game =>
    {
        PlayerSettings.Language.Value = language;
        game.Enter();
        PopupAttendance.dailyShow = true;
        if (Player.Stage.BestStage == 1)
        {
            // The hero stays on an early stage, without dying or advancing.
            FastForward.GoToMission(61);
            FastForward.GoToStage(541);
            (Player.Stage.CurStage, Player.Stage.IsStageSelectState) = (1, true);
            InGameManager.EnterBattleMode(eBattleMode.STAGE);
        }
        game.Play(2);
        new Shopper(game).CloseAll();
        play(game);
    });

    protected void Give(GameRun game, eCurrencyType currency, long amount) => new FastForward(Machine, game).Give((int)currency, amount);

    protected void Pass(GameRun game, TimeSpan time)
    {
        Machine.Clock.Pass(time);
        game.Play(4);
    }
}
