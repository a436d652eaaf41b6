/*
 * Plays a far advanced account for some days, and tests whether the robot that does the playing
 * notices trouble. In the first test one PlayLog runs through all days and is asked at the end
 * which errands were done. In the second, faults are planted one after another, and each must be
 * reported with its own message.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Widgets;
using Xunit.Abstractions;

namespace Thornvale.Play.Tests;

/// <summary>What <see cref="MonthTests"/> does not get to, and the robot's own checks.</summary>
public sealed class VeteranTests(ITestOutputHelper output) : PlayTest
{
    /// <summary>The season pass, the dream, the summer event and the week all end after the fifth day.</summary>
    const int DaysAway = 3, LastDay = 6;

    [Fact]
    public void A_far_advanced_player_uses_what_opens_late_and_outlasts_the_seasons()
    {
        Veteran.Create(Machine);
        // Starts at 3, and the loop stops at 6: with one day for each PlayDay, three days are
        // played.
        var history = new PlayLog { Day = DaysAway };
        var month = new Month(Machine, history) { MinutesPerDay = 45 };
        output.WriteLine(DayReport.Heading);
        while (history.Day < LastDay) output.WriteLine($"{month.PlayDay()}");
        output.WriteLine(history.Summary);

        Assert.All(Veteran.LateErrands.Append("sweep"), errand => Assert.True(history.TimesOf(errand) > 0, $"Never done: {errand}."));
        Run(game =>
        {
            game.HasTutorials = true;
            game.Enter();
            Assert.Empty(SpecCall.GetContentUnlockAll().Select(static row => $"{row.key}").Except(PDManager.Data.ContentUnlock.UnlockedIds));
            Assert.Empty(PDManager.Data.Tutorial.GetUnCompletedTutorials());
            Assert.InRange(PDManager.Data.Stage.CurStage, Veteran.Stage + 1, int.MaxValue);
        });
    }

    [Fact]
    public void The_robot_notices_a_dead_control_a_wrong_balance_and_a_fight_that_stands_still() => Run(game =>
    {
        game.Enter();
        game.Play(3);
        var history = new PlayLog();
        var auditor = new Auditor(Machine, history);
        // Must pass on the untouched game, so that the later complaint can only come from the
        // planted gems.
        auditor.Check(game);

        game.Mouse.Find("btnPostBox")!.Get<UCButton>()!.Clicked.Clear();
        Assert.Contains("does nothing", Assert.Throws<InvalidOperationException>(() => new ScreenDriver(game, history).Open("btnPostBox")).Message);

        Machine.Give(GrpcManager.GetUserUid(), (int)eCurrencyType.GEM, 7);
        Assert.Contains("GEM", Assert.Throws<InvalidOperationException>(() => auditor.Check(game)).Message);
        new FastForward(Machine, game).Give((int)eCurrencyType.GEM, 1);

        TimeManager.SetBaseTimeScale(0);
        // The auditor runs before each action, so the difference in gems must be settled by now,
        // or its exception would come in place of the expected one.
        var player = new Player(game) { BeforeAction = () => auditor.Check(game) };
        Assert.Contains("stands still", Assert.Throws<InvalidOperationException>(() => player.PlayFor(280)).Message);
    });
}
