using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Story;

public abstract class StoryTest : PlayTest
{
    protected static DungeonData Record => PDManager.Data.Dungeon.ScenarioDungeon;
    protected static ScenarioBattleController Story => (ScenarioBattleController)InGameManager.Battle!;
    protected static bool IsFighting => InGameManager.Battle!.State == eBattleState.BATTLE;

    /// <summary>Collects the keys of the steps that the running story plays from now on.</summary>
    protected static List<string> RecordSteps()
    {
        List<string> steps = [];
        Story.OnScenarioOrderEnd = (key, _) => steps.Add(key);
        return steps;
    }

    protected static IEnumerable<string> StepsOf(int order) => SpecCall.GetScenario(order).Select(static row => row.step_key!);

    /// <summary>The hero fights on in the main stage, and nothing of a story is left.</summary>
    protected static void AssertBackInStage(GameRun game)
    {
        new Adventurer(game).ComeBack();
        game.Until(static () => IsFighting, "the main stage's fight");
        var hero = InGameManager.Hero!;
        Assert.True(hero.Object.IsActive);
        Assert.Empty(ActorReference.ListReference);
        Assert.Equal(1, TimeManager.MultTimeScale);
        Assert.DoesNotContain(true, (bool[])
        [
            hero.switchingLock, hero.guardianSkillLock, hero.specialSkillLock, MissionConditionSystem.IsIgnoreMission, StoryReader.IsTalking,
            ScenarioBattleController.IsPrologueSetting, ScenarioBattleController.IsPrologueArgerScene, LobbyUI.FadeInOutPanel.Object.IsActive,
        ]);
    }
}
