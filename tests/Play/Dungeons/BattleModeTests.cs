using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Dungeons;

public sealed class BattleModeTests : PlayTest
{
    /// <summary>The loop is over the enum, so a new mode fails here until the test knows the controls that lead to it.</summary>
    [Fact]
    public void Every_battle_mode_is_entered_fought_and_left_by_the_controls() => Run(game =>
    {
        var hero = Begin(game);
        foreach (var mode in Enum.GetValues<eBattleMode>())
        {
            new Shopper(game).CloseAll();
            Enter(mode, game, hero);
            game.Until(static () => InGameManager.Battle!.State == eBattleState.BATTLE && UnitSpawner.ListAlivedEnemy.Count > 0, $"the fight in {mode}");
            Assert.Equal(mode, InGameManager.BattleMode);
            Assert.True(game.Loop.Scene.Root.GetAllBelow<Component>().OfType<IInfoBar>().Any(), $"{mode} shows no information bar.");

            Leave(mode, game, hero);
            Assert.Equal(eBattleMode.STAGE, InGameManager.BattleMode);
        }
    });

    Adventurer Begin(GameRun game)
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        new FastForward(Machine, game).Enrich();
        FastForward.GoToStage(541);
        (PDManager.Data.Stage.CurStage, PDManager.Data.Stage.IsStageSelectState) = (1, true);
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        PDManager.Data.ContentUnlock.FirstAccessToGuildKey = false;
        DungeonScreens.GrowFirstTail();
        game.Play(3);
        return new Adventurer(game);
    }

    static void Enter(eBattleMode mode, GameRun game, Adventurer hero)
    {
        switch (mode)
        {
            case eBattleMode.STAGE:
                break;
            case eBattleMode.SCENARIO:
                var reader = new StoryReader(game);
                reader.Enter();
                reader.ReadUntil(static () => InGameManager.Battle!.State == eBattleState.BATTLE);
                break;
            case eBattleMode.ORB:
                new Outfitter(game).OpenView(eGrowthViewType.FOX_ORB);
                hero.Press("btnEvolve");
                hero.Start("goButtonEnterOn");
                break;
            case eBattleMode.MARTIALARTS:
                new Contender(game).EnterBout();
                break;
            case eBattleMode.BOSSRAID:
                new Contender(game).EnterRaid();
                break;
            case eBattleMode.DREAM:
                new Dreamer(game).FallAsleep();
                break;
            case eBattleMode.GUILDRAID:
                var member = new GuildPlayer(game);
                member.Join("Amber Lanterns");
                member.EnterRaid();
                break;
            default:
                hero.Enter(Enum.Parse<eDungeonType>(mode.ToString()));
                break;
        }
    }

    static void Leave(eBattleMode mode, GameRun game, Adventurer hero)
    {
        switch (mode)
        {
            case eBattleMode.STAGE:
                break;
            case eBattleMode.SCENARIO:
                hero.Press("goButtonExit");
                hero.Press("btnExit");
                hero.ComeBack();
                break;
            case eBattleMode.MARTIALARTS:
                // A bout has no exit button.
                new Contender(game).FinishBout();
                break;
            case eBattleMode.DREAM:
                new Dreamer(game).WakeUp();
                break;
            default:
                hero.GiveUp();
                break;
        }
    }
}
