/*
 * Enters each battle mode except the main stage through the controls, waits for a living enemy and
 * an information bar, and returns. Begin first unlocks the ways by raising the player's progress,
 * and the Pathfinder it returns does the walking.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Dungeons;

public sealed class BattleModeTests : PlayTest
{
    [Fact]
    public void Every_battle_mode_is_entered_fought_and_left_by_the_controls() => Run(game =>
    {
        var way = Begin(game);
        foreach (var mode in Enum.GetValues<eBattleMode>().Except([eBattleMode.STAGE]))
        {
            Assert.True(way.TryEnter(mode), $"The way into {mode} ends in {InGameManager.BattleMode}.");
            // A chapter begins with talk.
            if (mode == eBattleMode.SCENARIO) new StoryReader(game).ReadUntil(static () => InGameManager.Battle!.State == eBattleState.BATTLE);
            // The state alone is not enough, as it can be reached before an enemy is alive.
            game.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE && UnitSpawner.ListAlivedEnemy.Count > 0, $"the fight in {mode}");
            Assert.True(game.Loop.Scene.Root.GetAllBelow<Component>().OfType<IInfoBar>().Any(), $"{mode} shows no information bar.");
            way.ReturnToFight();
        }
    });

    Pathfinder Begin(GameRun game)
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        new FastForward(Machine, game).Enrich();
        FastForward.GoToStage(541);
        (PDManager.Data.Stage.CurStage, PDManager.Data.Stage.IsStageSelectState) = (1, true);
        // The stage was set back to 1 directly in the data, so the main stage is entered anew to
        // take it up.
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        PDManager.Data.ContentUnlock.FirstAccessToGuildKey = false;
        DungeonScreens.GrowFirstTail();
        game.Play(3);
        return new Pathfinder(game);
    }
}
