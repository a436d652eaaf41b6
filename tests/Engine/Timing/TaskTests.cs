/*
 * Checks how GameTask methods and their waits run on the loop. A method runs inside its caller up
 * to the first unfinished wait, and a later Step resumes it on the loop's thread. Most tests start
 * a local async method, drop the task and read steps or a flag between frames. ExpectError comes
 * before code whose error is meant to be logged.
 */
namespace Thornvale.Engine.Tests.Timing;

public sealed class TaskTests : LoopTest
{
    int steps;

    /// <summary>
    /// Takes a function instead of a wait, so that each round awaits a new one.
    /// </summary>
    async GameTask Count(Func<WaitAwaitable> wait, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            await wait();
            steps++;
        }
    }

    [Fact]
    public void Runs_at_once_to_the_first_wait_and_every_wait_takes_a_frame()
    {
        async GameTask Go()
        {
            steps = 1;
            await GameTask.Done; // finished: no frame
            steps = 2;
            // Even a wait of zero seconds lasts until the next frame, which is why steps is still
            // 2 after the call.
            await Wait.Seconds(0);
            steps = 3;
        }

        _ = Go();
        Assert.Equal(2, steps);
        Step();
        Assert.Equal(3, steps);
    }

    [Theory]
    [InlineData("scaled", 0f, 0)] // stands still
    [InlineData("scaled", 2f, 1)]
    [InlineData("real", 0f, 1)]
    public void Waits_follow_their_clock(string clock, float scale, int expected)
    {
        _ = Count(() => clock == "real" ? Wait.RealSeconds(.5) : Wait.Seconds(.5));
        // Set after the wait has begun, so a wait must follow changes of the scale while it runs.
        // At scale 2, .3 seconds give .6 of game time, enough for the wait of .5.
        Time.Scale = scale;
        Play(scale > 1 ? .3f : .55f);
        Assert.Equal(expected, steps);
    }

    [Fact]
    public void Cancelling_resumes_later_and_beats_a_condition_of_the_same_frame()
    {
        var cancel = new CancellationTokenSource();
        bool isTrue = false, wasCancelled = false;
        async GameTask Go()
        {
            try
            {
                await Wait.Until(() => isTrue, cancel.Token);
                steps++;
            }
            catch (OperationCanceledException)
            {
                wasCancelled = true;
            }
        }

        _ = Go();
        Step();
        isTrue = true;
        // Condition and cancellation are now due in the same frame. Cancel only marks the wait;
        // the exception arrives with the next Step, and steps stays 0 because the condition loses.
        cancel.Cancel();
        Assert.False(wasCancelled);
        Step();
        Assert.True(wasCancelled);
        Assert.Equal(0, steps);
    }

    [Fact]
    public void An_error_that_nobody_awaits_is_logged_with_the_tasks_name()
    {
        // The text is the name of the local function and not its message "fell", so the log has to
        // carry the name.
        ExpectError("Stumble");
        static async GameTask Stumble()
        {
            await Wait.NextFrame();
            throw new InvalidOperationException("fell");
        }

        _ = Stumble();
        Step();
        Step();
    }

    [Fact]
    public void Errors_and_results_reach_the_one_who_awaits_also_later()
    {
        static async GameTask<int> Add(int a, int b)
        {
            await Wait.NextFrame();
            return b == 0 ? throw new ArgumentException("nothing to add") : a + b;
        }

        int sum = 0;
        string message = "";
        async GameTask Go()
        {
            // Finishes during the five frames below, before anyone awaits it, so the task must
            // keep its result.
            var early = Add(1, 2);
            await Wait.Frames(5);
            sum = await early;
            try
            {
                await Add(1, 0);
            }
            catch (ArgumentException error)
            {
                message = error.Message;
            }
        }

        _ = Go();
        Play(.5f);
        Assert.Equal(3, sum);
        Assert.Equal("nothing to add", message);
    }

    [Fact]
    public void Work_of_other_threads_comes_back_to_the_loop()
    {
        int thread = Environment.CurrentManagedThreadId, resumedOn = 0;
        async GameTask Go()
        {
            await Task.Run(static () => 1);
            resumedOn = Environment.CurrentManagedThreadId;
        }

        _ = Go();
        // The other thread finishes in its own time, so the loop steps until the task is back; the
        // limit keeps a failure from hanging the test.
        for (int i = 0; i < 1_000_000 && resumedOn == 0; i++) Step();
        Assert.Equal(thread, resumedOn);
    }

    [Fact]
    public void End_of_frame_waits_last_one_frame_each()
    {
        _ = Count(() => Wait.EndOfFrame(), times: 3);
        Step();
        Assert.Equal(1, steps);
        Step();
        Assert.Equal(2, steps);
    }

    [Fact]
    public void Waiting_and_tweening_allocate_nothing()
    {
        var attacks = new Restartable();
        async GameTask Attack()
        {
            var run = attacks.Begin();
            await Wait.Seconds(.01);
            if (await run.EndOfFrame()) steps++;
        }

        void Frame()
        {
            _ = Attack();
            // The test is passed as an argument and the lambda is static, since a capturing one
            // would allocate in each frame. The id makes each tween replace the one of the frame
            // before, so they do not pile up.
            Tweens.Number(this, 0, 1, .2f, static (test, value) => test.steps += (int)value).Replaces(new TweenId("Pulse", 7));
            Step();
        }

        // Lets allocations that happen only once take place first; the next 300 frames are
        // measured.
        for (int i = 0; i < 300; i++) Frame();
        Assert.Equal(0, AllocatedBy(() => { for (int i = 0; i < 300; i++) Frame(); }));
    }

    [Fact]
    public void A_repeated_step_that_fails_goes_on()
    {
        ExpectError("every time");
        var cancel = new CancellationTokenSource();
        _ = Repeat.EachFrame(() =>
        {
            // Counts before it throws, so the final 7 shows that failures did not end the
            // repetition.
            steps++;
            throw new InvalidOperationException("every time");
        }, cancel.Token);
        Play(.1f);
        cancel.Cancel();
        Play(.1f);
        Assert.Equal(7, steps);
    }
}
