/*
 * Takes a running game to any battle mode, so that a bench can measure it there. Begin comes
 * first: it enters the game, enriches the player and settles on stage 1. Enter then starts from
 * the stage, to which Leave returns, takes the mode's own way in and waits in AwaitFight until the
 * battle runs. GoToStage and Leave end in the same wait, which also sets the fighters' strength
 * anew for each fight.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Services;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;
using Thornvale.Practice;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>A player to whom everything is open, and the shortest way into each battle mode.</summary>
sealed class BenchPlayer(Machine machine, GameRun game)
{
    /// <summary>
    /// Begin goes this far with FastForward, and HourBench looks for its regions among the stages
    /// from 1 to this one.
    /// </summary>
    public const int Stage = 601;

    const double Patience = 60;

    readonly Adventurer adventurer = new(game);

    public void Begin()
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        new FastForward(machine, game).Enrich();
        FastForward.GoToStage(Stage);
        // Comes after the jump to stage 601 and sets the current stage back to 1, where the fight
        // then stays.
        GoToStage(1);
        GrowthScreens.Furnish();
        CardScreens.FillInventory(200);
        Sandbox.TurnAutoOn();
        PDManager.Data.ContentUnlock.FirstAccessToGuildKey = false;
        game.Play(3);
        adventurer.ClosePopups();
    }

    public void FoundGuild() => new GuildPlayer(game).Found("Wrens");

    /// <summary>Stays on that stage instead of advancing.</summary>
    public void GoToStage(int order)
    {
        (PDManager.Data.Stage.CurStage, PDManager.Data.Stage.IsStageSelectState) = (order, true);
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        AwaitFight(eBattleMode.STAGE);
    }

    /// <summary>Returns when the fight has begun. In it nobody falls.</summary>
    public void Enter(eBattleMode mode)
    {
        Leave();
        switch (mode)
        {
            // Leave has already brought the game to the stage, so only the wait below remains.
            case eBattleMode.STAGE:
                break;
            case eBattleMode.DREAM:
                new Dreamer(game).FallAsleep();
                break;
            case eBattleMode.SCENARIO:
                var reader = new StoryReader(game);
                reader.Jump(1);
                // The battle state alone isn't enough here: the story has to be read on until an
                // enemy is alive too.
                reader.ReadUntil(static () => InGameManager.Battle!.State == eBattleState.BATTLE && UnitSpawner.ListAlivedEnemy.Count > 0);
                game.Play(.1);
                break;
            case eBattleMode.MARTIALARTS:
                new Contender(game).OpenLeague();
                adventurer.ClosePopups();
                DungeonSystem.EnterDungeon(eDungeonType.MARTIALARTS, 1);
                break;
            case eBattleMode.GUILDRAID:
                new GuildPlayer(game).EnterRaid();
                break;
            case eBattleMode.BOSSRAID:
                new Contender(game).EnterRaid();
                break;
            case eBattleMode.ORB:
                DungeonSystem.EnterDungeon(eDungeonType.ORB, 1);
                break;
            default:
                // Works only for modes that have a namesake in eDungeonType; for another name
                // Enum.Parse throws.
                adventurer.Enter(Enum.Parse<eDungeonType>(mode.ToString()));
                break;
        }
        AwaitFight(mode);
    }

    public void Leave()
    {
        TimeManager.SetBaseTimeScale(1);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        AwaitFight(eBattleMode.STAGE);
        game.Play(1.5);
        new Shopper(game).CloseAll();
    }

    void AwaitFight(eBattleMode mode)
    {
        // The mode may already match while the change to it still runs, so all three have to hold.
        // Battle is read last, once the change is over.
        bool IsFighting() => InGameManager.BattleMode == mode && !InGameManager.isChaingingBattleMode && InGameManager.Battle!.State == eBattleState.BATTLE;
        if (!game.Within(Patience, IsFighting))
        {
            throw new TimeoutException($"No fight of {mode}: {InGameManager.BattleMode} is in state {InGameManager.Battle!.State} at time scale {Time.Scale}, "
                + $"under {string.Join(", ", PopupAttribute.All.Keys.Where(PopupManager.IsOpened))}.");
        }
        Sandbox.MatchStage(attack: 1e-7, health: 1e6);
    }
}
