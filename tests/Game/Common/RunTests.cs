/*
 * Checks the timers of Run and CoroutineUtils by the frames in which they call back. Note records
 * the current frame number, Step and Play move the game on, and the tests compare the recorded
 * list with the expected one.
 */
namespace Thornvale.Game.Tests.Common;

public sealed class RunTests : GameTest
{
    readonly List<int> frames = [];

    void Note() => frames.Add(Time.Frame);

    [Fact]
    public void After_never_calls_back_inside_the_call()
    {
        var run = Run.After(0, Note);
        Assert.Empty(frames);
        Step();
        Assert.Single(frames);
        Assert.True(run.IsDone);
    }

    [Fact]
    public void Aborted_one_is_done_when_its_wait_has_passed()
    {
        var run = Run.After(.5f, Note);
        run.Abort();
        // At .4 s the wait of .5 s is still running, at .6 s it is over: aborting drops the
        // callback but does not shorten the wait.
        Play(.4f);
        Assert.False(run.IsDone);
        Play(.2f);
        Assert.True(run.IsDone);
        Assert.Empty(frames);
    }

    /// <summary>
    /// Negative times are frames: -3 waits three, and -2.5 comes out as a gap of two, so the calls
    /// fall in 3 and 5. A period of 0 means one call per frame.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, 3, new[] { 0, 1, 2 })]
    [InlineData(-3f, -2.5f, 2, new[] { 3, 5 })]
    [InlineData(0f, .05f, 3, new[] { 0, 3, 6 })]
    public void Every_counts_negative_times_in_frames(float initialDelay, float period, int count, int[] expected)
    {
        var run = Run.Every(initialDelay, period, count, Note);
        Play(.5f);
        Assert.Equal(expected, frames);
        Assert.True(run.IsDone);
    }

    [Fact]
    public void Lerp_ends_with_exactly_one()
    {
        List<float> shares = [];
        Run.Lerp(.5f, shares.Add);
        Play(1);
        // Leaves one frame of leeway around the thirty that half a second holds.
        Assert.InRange(shares.Count, 29, 31);
        Assert.Equal(shares.Order(), shares);
        Assert.Equal(1, shares.Count(static share => share == 1));
    }

    [Fact]
    public void Whoever_waits_goes_on_also_when_the_callback_fails()
    {
        ExpectError("broken");
        var broken = Run.After(.1f, static () => throw new InvalidOperationException("broken"));
        broken.ExecuteWhenDone(Note);
        Play(.5f);
        Assert.Single(frames);
    }

    [Fact]
    public void Runners_call_back_at_once_when_there_is_nothing_to_wait_for()
    {
        bool isReady = false;
        CoroutineUtils.CallWaitForSeconds(0, Note);
        CoroutineUtils.CallWaitForCondition(static () => true, Note);
        CoroutineUtils.CallWaitForCondition(() => isReady, Note);
        Step();
        Assert.Equal([0, 0], frames);
        isReady = true;
        Play(.1f);
        Assert.Equal([0, 0, 2], frames);
    }
}
