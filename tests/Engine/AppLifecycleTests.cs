/*
 * Checks how the app pauses, resumes, quits and falls asleep, and what game time does meanwhile.
 * Listen writes the three events into one list, so that their order can be compared too; it has to
 * be called before the app is told anything.
 */
namespace Thornvale.Engine.Tests;

public sealed class AppLifecycleTests : LoopTest
{
    readonly List<string> told = [];

    AppLifecycle App => Loop.App;

    [Fact]
    public void Closing_saves_first_and_waits_for_whoever_is_busy()
    {
        Listen();
        bool isSaving = true;
        App.StayAwakeWhile(() => isSaving);
        App.Quit();
        Assert.Equal(["paused", "quitting"], told);
        Play(1);
        Assert.False(App.IsAsleep);
        isSaving = false;
        // No step lies between, so the condition is asked when IsAsleep is read.
        Assert.True(App.IsAsleep && App.IsQuitting);
    }

    [Fact]
    public void Game_time_stands_still_while_the_last_save_is_awaited()
    {
        App.Pause();
        Play(1);
        Assert.Equal((0d, 0f), (Loop.Time.Total, Loop.Time.Delta));
        Assert.Equal(1, Loop.Time.RealTotal, precision: 1);

        App.Resume();
        Play(1);
        // Game time goes on from 0, and the second spent paused isn't made up for.
        Assert.Equal(1, Loop.Time.Total, precision: 1);
    }

    [Fact]
    public void Nobody_can_keep_the_window_open_for_ever()
    {
        App.StayAwakeWhile(() => true);
        App.Pause();
        Play((float)AppLifecycle.Patience + .1f);
        Assert.True(App.IsAsleep);
        App.Quit();
        // Quitting starts the wait anew, though patience had run out after the pause.
        Assert.False(App.IsAsleep);
    }

    [Fact]
    public void Each_notice_comes_once_and_none_after_quitting()
    {
        Listen();
        App.Resume();
        App.Pause();
        App.Pause();
        App.Resume();
        App.Quit();
        App.Resume();
        App.Quit();
        // Resuming while awake and pausing twice tell nothing. Quit brings its own "paused" first.
        Assert.Equal(["paused", "resumed", "paused", "quitting"], told);
    }

    void Listen()
    {
        App.Paused += () => told.Add("paused");
        App.Resumed += () => told.Add("resumed");
        App.Quitting += () => told.Add("quitting");
    }
}
