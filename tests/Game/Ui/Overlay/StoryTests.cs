/*
 * Checks the story overlay: the dialogue box with its typed lines and two actors, and the chapter
 * title. Say shows a line through the shared InGameUI.Dialogue, and the tests then advance frames
 * or tap to move it on.
 */
using Thornvale.Game.Ui.Battle;
using static Thornvale.Game.Ui.Battle.DialogueUI;

namespace Thornvale.Game.Tests.Ui.Overlay;

public sealed class StoryTests : OverlayTest
{
    const string Line = "The birds have lost their song, and the village its lanterns.";

    static readonly Vector2 Anywhere = new(360, 700);

    static Label Words => Shown("txtDesc").Get<Label>()!;

    [Fact]
    public void One_tap_completes_a_line_and_the_next_ends_it_and_after_the_last_the_box_closes()
    {
        var box = Say(eScenarioActor.KEN, eFlowType.START, eDir.LEFT);
        // Lines are typed in game time, so the wait is divided by the time scale to cover .2 game
        // seconds at any speed.
        Pass(.2f / Time.Scale);
        Assert.InRange(Words.VisibleCount, 9, 12);
        Tap(Anywhere);
        Assert.True(Words.VisibleCount >= Line.Length && IsShown("goArrow") && !box.IsDone);
        Pass(.2f);
        Tap(Anywhere);
        // A finished line that is not the END of its flow leaves the box running, ready for the
        // next speaker.
        Assert.True(box.IsDone && box.IsRunning);

        Say(eScenarioActor.ARGER, eFlowType.END, eDir.RIGHT);
        Assert.True(!box.IsDone && IsShown("goEnemyBox") && IsShown("goNameRight") && !IsShown("goHeroBox") && !IsShown("goArrow"));
        Until(static () => IsShown("goArrow"), seconds: 1.5f);
        Tap(Anywhere);
        Assert.True(box.IsDone && !box.IsRunning);
    }

    [Fact]
    public void The_speaker_plays_his_motions_in_turn_while_the_listener_stands_dim_and_still()
    {
        Say(eScenarioActor.INITIUM, eFlowType.START, eDir.RIGHT);
        // The slashes separate motions played in turn; the last one, Move, loops.
        Say(eScenarioActor.KEN, eFlowType.ING, eDir.LEFT, "Victory / Unheard / Move");
        FigureView speaker = Shown("goActorLeftRoot").GetBelow<FigureView>()!, listener = Shown("goActorRightRoot").GetBelow<FigureView>()!;
        Assert.Equal("Victory", speaker.Puppet.Playing);
        Until(() => speaker.Puppet is { Playing: "Move", IsLooping: true });
        Assert.Equal((1, .5f, 0), (speaker.Color.R, listener.Color.R, listener.Puppet.Speed));
    }

    [Fact]
    public void A_title_stays_for_its_time_between_two_fades()
    {
        var title = InGameUI.ScenarioTitle!;
        title.Show("Before", ScenarioTitleUI.ePositionType.TOP, 0);
        title.Show("Chapter 1", ScenarioTitleUI.ePositionType.BOTTOM, 1);
        // With one second of stay the title is still opaque at 1.4 s and gone by 2.1 s.
        Pass(1.4f);
        Assert.Equal(("Chapter 1", 1), (TextOf("txt"), Shown("txt").GetInParents<Group>()!.Alpha));
        Pass(.7f);
        Assert.False(title.IsRunning);
    }

    /// <summary>
    /// Returns the one shared box, so a reference from an earlier line stays valid.
    /// </summary>
    static DialogueUI Say(eScenarioActor actor, eFlowType flow, eDir side, string motions = "Idle") =>
        InGameUI.Dialogue!.Show(actor, actor.ToString(), Line, flow, side, motions);
}
