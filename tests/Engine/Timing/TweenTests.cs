/*
 * Checks tweens, sequences and Callbacks, mostly by the order of the entries in story. Slide moves
 * value from 0 to 1 and gets its id, hooks and loops from each test. A sequence places calls,
 * pauses and tweens on one time line, and its Tween property gives access to the same settings for
 * the whole.
 */
namespace Thornvale.Engine.Tests.Timing;

public sealed class TweenTests : LoopTest
{
    readonly List<string> story = [];
    float value;

    /// <summary>
    /// Linear, so that half the time gives .5, as the test of killing by id expects.
    /// </summary>
    Tween Slide(float seconds = 1) => Tweens.Number(this, 0, 1, seconds, static (test, v) => test.value = v).Ease(Ease.Linear);

    [Fact]
    public void Killing_by_id_stops_in_place_and_raises_only_the_kill_hook()
    {
        Slide().Id("x").OnDone(() => story.Add("done")).OnKilled(() => story.Add("killed"));
        Play(.5f);
        Tweens.Kill("x");
        Assert.Equal(["killed"], story);
        Play(1);
        // Had the tween gone on during the second Play, value would be 1.
        Assert.Equal(.5f, value, 2);
        Assert.Equal(["killed"], story);
    }

    [Fact]
    public void A_replacing_tween_kills_the_others_of_its_id_and_not_itself()
    {
        Slide().Id("x").OnKilled(() => story.Add("first killed"));
        Slide().Id("x").OnKilled(() => story.Add("second killed"));
        Slide().Id("y").OnDone(() => story.Add("other done"));
        // Carries the id it replaces, so it has to spare itself. The expected story shows that the
        // others are killed newest first.
        Slide(.1f).Id("x").Replaces("x").OnDone(() =>
        {
            story.Add("done");
            Slide(.1f).Replaces("x").OnDone(() => story.Add("next done"));
        });
        Play(1.5f);
        Assert.Equal(["second killed", "first killed", "done", "next done", "other done"], story);
    }

    [Fact]
    public void A_sequence_runs_all_due_calls_once_in_order_after_a_long_frame()
    {
        // Times are a at 0, b at .2, the slide from .2 to .5, and "between" at .1 although it is
        // added last. One step of 5 seconds passes them all, and the step after it must not repeat
        // any.
        Tweens.Sequence()
            .Call(() => story.Add("a"))
            .Pause(.2f)
            .Call(() => story.Add("b"))
            .Append(Slide(.3f).OnDone(() => story.Add("slid")))
            .CallAt(.1f, () => story.Add("between"))
            .Tween.OnDone(() => story.Add("end"));
        Step(5);
        Step();
        Assert.Equal(["a", "between", "b", "slid", "end"], story);
        Assert.Equal(1, value);
    }

    /// <summary>
    /// Three passes forward end at 1, while one there and one back end at 0 again.
    /// </summary>
    [Theory, InlineData(3, false, 1f), InlineData(2, true, 0f)]
    public void Loops_end_where_their_last_pass_ends(int times, bool thereAndBack, float expected)
    {
        Slide(.1f).Loops(times, thereAndBack).OnDone(() => story.Add("end"));
        Play(1);
        Assert.Equal(expected, value, 3);
        Assert.Single(story);
    }

    [Fact]
    public void An_endless_sequence_without_length_calls_once_a_frame()
    {
        int calls = 0;
        // A sequence of length 0 that repeats for ever would never leave a single step if it were
        // not held to one pass a frame.
        Tweens.Sequence().Call(() => calls++).Tween.Loops(-1);
        for (int i = 0; i < 10; i++) Step();
        Assert.Equal(10, calls);
    }

    [Fact]
    public void Standing_time_holds_even_a_call_that_is_due_and_real_time_goes_on()
    {
        Time.Scale = 0;
        // Due at time 0, yet it has to wait until game time moves.
        Tweens.Sequence().Call(() => story.Add("game"));
        Tweens.Sequence().Call(() => story.Add("real")).Tween.RealTime();
        Play(1);
        Assert.Equal(["real"], story);
        Time.Scale = 1;
        Step();
        Assert.Equal(["real", "game"], story);
    }

    [Fact]
    public void Listeners_are_held_once_and_one_that_fails_stops_nobody()
    {
        ExpectError("bad");
        var list = new Callbacks();
        void Good() => story.Add("good");
        void Bad() => throw new InvalidOperationException("bad");
        void Leaving()
        {
            story.Add("leaving");
            // Removes itself while Raise is going through the list. Each use of the method name
            // may make a new delegate, so Remove and the second Add of Good depend on delegates
            // being compared by value.
            list.Remove(Leaving);
        }

        list.Add(Good);
        list.Add(Bad);
        list.Add(Leaving);
        list.Add(Good);
        list.Raise();
        list.Raise();
        // Listeners run newest first: the first round is Leaving, Bad, Good and the second Bad,
        // Good. Good is heard once in each although it was added twice and follows a listener that
        // throws.
        Assert.Equal(["leaving", "good", "good"], story);
    }
}
