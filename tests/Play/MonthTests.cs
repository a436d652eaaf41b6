using Xunit.Abstractions;

namespace Thornvale.Play.Tests;

/// <summary>
/// The robot throws at a logged error, a stuck state, a dead control, a wrong balance or a loss by a restart. Any change to the fight
/// changes the whole month, so the bounds leave room. "Robot month --trace" plays the same month and prints every action.
/// </summary>
[Trait("Takes", "minutes")]
public sealed class MonthTests(ITestOutputHelper output) : PlayTest
{
    const int Days = 30, MinStage = 500, MinMission = 230, LongestWall = 3;

    [Fact]
    public void A_new_player_plays_twenty_minutes_a_day_for_thirty_days()
    {
        var history = new PlayLog();
        var month = new Month(Machine, history);
        List<DayReport> days = [];
        output.WriteLine(DayReport.Heading);
        while (history.Day < Days)
        {
            days.Add(month.PlayDay());
            output.WriteLine($"{days[^1]}");
        }
        output.WriteLine(history.Summary);

        Assert.InRange(days[^1].Stage, MinStage, int.MaxValue);
        Assert.All(days.Zip(days.Skip(LongestWall)),
            static span => Assert.True(span.Second.Stage > span.First.Stage, $"No new stage after day {span.First.Day}."));
        Assert.Equal(1, history.TimesOf("prologue"));
        Assert.InRange(history.TimesOf("attendance"), Days - 1, Days);
        Assert.InRange(history.TimesOf("offline reward"), Days - 1, int.MaxValue);
        // The dream opens so late in the month that its pass may still have nothing to claim.
        Assert.Empty(history.NeverDone.Except(Veteran.LateErrands).Except(["dream pass"]));
        Run(game =>
        {
            game.HasTutorials = true;
            game.Enter();
            Assert.InRange(PDManager.Data.GuideMission.Id, MinMission, int.MaxValue);
            Assert.Empty(PDManager.Data.Tutorial.GetUnCompletedTutorials().Except(Veteran.LateTutorials));
        });
    }
}
