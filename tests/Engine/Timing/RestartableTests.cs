/*
 * Checks the lifetimes that a Restartable hands out to async work: Begin ends the earlier runs,
 * Join adds one beside them and End ends them all. A run given a component also ends when that
 * component is disabled or destroyed. Tell waits on a lifetime and writes to story whether the
 * wait was completed or cut short, so most tests compare story at the end. Owner is the component
 * used for this, with a Restartable of its own for the pooled case.
 */
namespace Thornvale.Engine.Tests.Timing;

public sealed class RestartableTests : LoopTest
{
    readonly List<string> story = [];
    readonly Restartable runs = new();

    async GameTask Tell(string name, Lifetime run)
    {
        // The wait gives false when its lifetime ends early instead of throwing, so the task
        // always reaches this line's end and tells one of the two.
        story.Add(await run.Seconds(.5) ? name : $"{name} ended");
    }

    Owner NewOwner() => New().Add<Owner>();

    [Fact]
    public void The_newest_run_goes_on_and_ends_the_others()
    {
        _ = Tell("first", runs.Begin());
        Play(.2f);
        // Only .2 of the first run's .5 seconds have passed, so this Begin cuts it short.
        _ = Tell("second", runs.Begin());
        _ = Tell("beside it", runs.Join());
        Play(1);
        _ = Tell("third", runs.Begin());
        runs.End();
        Play(1);
        Assert.Equal(["first ended", "second", "beside it", "third ended"], story);
    }

    [Theory, InlineData("disabled"), InlineData("deactivated"), InlineData("destroyed"), InlineData("below a deactivated parent")]
    public void A_run_ends_with_its_component_even_if_that_comes_back(string how)
    {
        var owner = New("Child", New("Parent")).Add<Owner>();
        // All four are taken before the change. The last is joined without an owner and must
        // outlive whatever happens to the component.
        Lifetime run = runs.Begin(owner), component = owner.Lifetime, thing = owner.Object.Lifetime, free = runs.Join();
        switch (how)
        {
            case "disabled":
                owner.IsEnabled = false;
                // Enabling again must not revive lifetimes that have already ended.
                owner.IsEnabled = true;
                break;
            case "deactivated":
                owner.Object.SetActive(false);
                owner.Object.SetActive(true);
                break;
            case "destroyed":
                owner.Object.DestroyNow();
                // Joining for a destroyed owner gives a lifetime that is over from the start.
                Assert.True(runs.Join(owner).IsOver && owner.Object.Lifetime.IsOver);
                break;
            default:
                owner.Object.Parent!.SetActive(false);
                break;
        }
        // Disabling a component leaves its object active, so the object's own lifetime goes on in
        // that one case.
        Assert.Equal((true, true, how != "disabled", false), (run.IsOver, component.IsOver, thing.IsOver, free.IsOver));
    }

    [Fact]
    public void A_late_step_never_reaches_the_next_user_of_a_pooled_object()
    {
        var pool = Pools.Of("FX");
        pool.AddTemplate("Spark", name =>
        {
            var spark = New(name);
            spark.Add<Owner>();
            return spark;
        });

        var first = pool.Spawn<Owner>("Spark");
        _ = Tell("first", first.Runs.Begin(first));
        _ = Tell("first's object", first.Object.Lifetime);
        pool.Return(first.Object);
        var second = pool.Spawn<Owner>("Spark");
        // The pool has to hand out the same instance again, or late steps of the first user could
        // not reach the second and the test would prove nothing.
        Assert.Same(first, second);
        _ = Tell("second", second.Runs.Join(second));
        Play(1);
        Assert.Equal(["first ended", "first's object ended", "second"], story);
    }

    [Fact]
    public void A_run_may_be_ended_or_replaced_by_the_callback_that_it_calls()
    {
        var owner = NewOwner();
        // The callback runs before the first await, so it ends or replaces the run while the
        // method that owns it is still executing. The wait then gives false and the loop stops
        // after one step.
        async GameTask Repeat(Action callback)
        {
            var run = runs.Begin(owner);
            do
            {
                story.Add("step");
                callback();
            }
            while (await run.EndOfFrame());
        }

        _ = Repeat(runs.End);
        _ = Repeat(() => owner.Object.SetActive(false));
        // Undoes the callback before, so that the last case begins with an active owner.
        owner.Object.SetActive(true);
        _ = Repeat(() => _ = Tell("newer", runs.Begin(owner)));
        Play(1);
        Assert.Equal(["step", "step", "step", "newer"], story);
    }

    [Fact]
    public void A_run_that_begins_while_its_component_is_disabled_lasts_until_the_next_time()
    {
        var owner = NewOwner();
        // This run begins inside the disabling itself, which must not end it.
        owner.WhenDisabled = () => _ = Tell("farewell", runs.Begin(owner));
        owner.Object.SetActive(false);
        Play(1);
        Assert.Equal(["farewell"], story);
    }

    [Fact]
    public void Waits_follow_their_clock()
    {
        async GameTask Go()
        {
            var run = runs.Begin();
            Assert.True(await run.RealSeconds(.2));
            story.Add("real");
            Assert.True(await run.Seconds(.2));
            story.Add("game");
        }

        // Only real time passes at first, so the game wait cannot finish until the scale is back
        // at 1.
        Time.Scale = 0;
        _ = Go();
        Play(1);
        Assert.Equal(["real"], story);
        Time.Scale = 1;
        Play(.3f);
        Assert.Equal(["real", "game"], story);
    }

    sealed class Owner : Component
    {
        public Restartable Runs { get; } = new();
        public Action? WhenDisabled { get; set; }

        protected override void Disabled() => WhenDisabled?.Invoke();
    }
}
