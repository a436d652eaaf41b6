/*
 * Checks the scripted scenes of the scenario battle: walking curves, actors and their motions, and
 * the timeline's handling of missing or broken steps. Apart from the curve test, each test calls
 * Begin first, which enters the scenario mode and so makes the Story cast valid. Tests then spawn
 * actors or play a step by its key, and let the loop run before they look at the outcome. Where an
 * error is expected, it is announced before the call that raises it.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public sealed class CutSceneTests : BattleTest
{
    static ScenarioBattleController Story => (ScenarioBattleController)Battle;

    [Theory]
    [InlineData(ActorBehaviour.TweenType.Linear, .25f), InlineData(ActorBehaviour.TweenType.Deceleration, .37714f)]
    [InlineData(ActorBehaviour.TweenType.Harmonic, .15625f), InlineData(ActorBehaviour.TweenType.Custom, 0)]
    public void A_walk_follows_its_curve_unless_that_misses_the_goal(ActorBehaviour.TweenType type, float share)
    {
        // The custom curve ends at .5 rather than 1 and so never reaches the goal, which yields 0
        // instead of a point on it. Harmonic at .25 gives 3 * .0625 - 2 * .015625 = .15625.
        var walk = new ActorBehaviour { tweenType = type, customCurve = new Curve(new CurveKey(0, 0), new CurveKey(1, .5f)) };
        Assert.Equal(share, walk.EvaluateCurrentCurve(.25f), .0001f);
    }

    [Fact]
    public void Every_role_has_the_motions_that_scripts_ask_for()
    {
        Begin();
        // GetValues lists values in ascending order, so Skip(1) leaves out the lowest one.
        foreach (var role in Enum.GetValues<eScenarioActor>().Skip(1))
        {
            var puppet = Story.SpawnActor(role).Anim.Get<Figure>()!.Puppet;
            Assert.All(["Idle", "Forward", "Attack_1", "Attack_2"], motion => Assert.True(puppet.Has(motion), $"{role} lacks {motion}"));
        }
        ActorReference.DisableReferencesExcept(eScenarioActor.CATAN);
        Assert.Equal(eScenarioActor.CATAN, Assert.Single(ActorReference.ListReference).actorType);
        Story.ClearSpawnedActors();
        Step();
        Assert.Empty(ActorReference.ListReference);
    }

    [Fact]
    public void A_walk_ends_however_fast_it_is_and_wherever_its_goal_hangs_and_a_new_one_replaces_it()
    {
        Begin();
        var cub = Story.SpawnActor(eScenarioActor.BABY_FOX);
        // This slow walk is deliberately left unfinished. If it survived the dash, it would pull
        // the cub left and change its motion to Walk or Stun.
        _ = cub.MoveToGoal(new Vector3(-10, 0, 0), 1, "Walk", "Stun");
        var dash = cub.MoveToGoal(new Vector3(10, 3, 0), .05f, "Run", "");

        Until(() => dash.IsDone, 1);
        Step();
        Assert.Equal(10, cub.Object.WorldPosition.X, .1f);
        // The dash names no motion for its end, so Run goes on playing.
        Assert.Equal("Run", cub.Anim.Get<Figure>()!.Playing);
    }

    [Theory]
    [InlineData("Nowhere", null), InlineData("Story2_1a", "another story")]
    public void A_step_that_the_story_lacks_leaves_the_timeline_playing(string key, string? error)
    {
        Begin();
        // An unknown key passes without an error, while a key of another story reports one;
        // neither may stop the timeline.
        if (error is not null) ExpectError(error);
        Story.PlayTimelineByStepKey(key);
        Assert.True(Story.TimelineController.director.IsPlaying);
    }

    [Fact]
    public void A_broken_row_ends_only_its_order()
    {
        Begin();
        // ToList copies the list but not the rows, so the new type below lands in the shared spec
        // row and breaks it for the player of the story.
        var rows = SpecCall.GetScenario(1).Where(static row => row.main_type == eScenarioMainType.DIALOGUE).Take(2).ToList();
        rows[0].main_type = eScenarioMainType.SPEECH_BUBBLE;
        ExpectError(rows[0].step_key!);
        List<int> begun = [];
        Story.OnScenarioOrderStart = (_, order) => begun.Add(order);

        Story.PlayTimelineByStepKey(rows[0].step_key!);
        Until(static () => InGameUI.Dialogue!.Object.IsActive, 1);
        // The first order fails, yet the second still begins and opens its dialogue, which holds
        // the timeline.
        Assert.Equal([1, 2], begun);
        Assert.False(Story.TimelineController.director.IsPlaying);
    }

    [Fact]
    public void A_timeline_that_ends_without_quitting_counts_as_done()
    {
        Begin();
        ExpectError("missing");
        Story.TimelineController.director.Play(Loop.Timelines.Get("missing"));
        Step();
        Assert.True(Story.TimelineController.IsDone);
    }

    void Begin()
    {
        // The stage is chosen before the mode is entered, because entering starts that stage's
        // story.
        Player.Dungeon.ScenarioDungeon.SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.SCENARIO);
    }
}
