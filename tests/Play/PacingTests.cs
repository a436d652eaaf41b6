/*
 * Lets a robot player play for an hour of game time and compares the result with the pace in
 * Habit.Eager. Record hooks into the input phase of the loop before the player starts and fills
 * the three fields frame by frame. The test reads them only after PlayFor returns.
 */
using Thornvale.Balance.Play;
using Thornvale.Game.World;
using Xunit.Abstractions;

namespace Thornvale.Play.Tests;

/// <summary>Holds the real game to the pace that the tables are made for. The clock starts at the first stage, after the prologue.</summary>
public sealed class PacingTests(ITestOutputHelper output) : PlayTest
{
    const int EarlyMissions = 34, OpeningMinutes = 12;

    readonly List<Minute> minutes = [];
    /// <summary>
    /// Guide missions whose condition was already met when they became current.
    /// </summary>
    readonly List<int> doneOnArrival = [];
    (int Stage, double Seconds) longestStand;

    static PlayerData Data => PDManager.Data;

    [Fact]
    public void A_keen_player_keeps_the_pace_of_the_first_hour() => Run(game =>
    {
        (game.HasTutorials, game.HasOffers) = (true, true);
        game.Enter();
        Record(game);
        // The extra second leaves room for the sample of minute 60, which falls due only when 3600
        // seconds have passed.
        new Player(game, new PlayLog()).PlayFor(60 * 60 + 1);
        output.WriteLine($"Stages: {string.Join(' ', minutes.Select(static minute => minute.Stage))}");
        output.WriteLine($"Longest stand: {longestStand}. Done on arrival: {string.Join(' ', doneOnArrival)}");

        foreach (var (minute, stage) in Habit.Eager.StageByMinute)
            Assert.InRange(minutes[minute - 1].Stage, stage * (1 - Habit.Tolerance), stage * (1 + Habit.Tolerance));
        Assert.True(longestStand.Seconds <= 600, $"Stage {longestStand.Stage} held him for {longestStand.Seconds:0} s.");
        Assert.True(doneOnArrival.Count <= 4, $"Guide missions done on arrival: {string.Join(", ", doneOnArrival)}.");

        var (first, later) = (minutes[0], minutes[OpeningMinutes - 1]);
        // Compares how much power and attack grew between minutes 1 and 12. Power times 10 with
        // attack times 8 gives 1.25, the upper edge.
        Assert.InRange(later.Power / first.Power / (later.Attack / first.Attack), .75, 1.25);

        foreach (var type in (eDungeonType[])[eDungeonType.GEM, eDungeonType.GOLD, eDungeonType.SKILL, eDungeonType.TRIAL_TOWER])
            Assert.True(Data.Dungeon.GetDungeon(type).HighestClearStage > 0, $"He has not won the first level of {type}.");
    });

    /// <summary>Watches every frame, because one errand of the player can last a minute.</summary>
    void Record(GameRun game)
    {
        double start = Time.RealTotal, arrival = start;
        int stage = 1, mission = 1;
        game.Loop.On(Phase.Input, () =>
        {
            if (Data.Stage.BestStage > stage) (stage, arrival) = (Data.Stage.BestStage, Time.RealTotal);
            // Updated while the stand still lasts, so a stage on which he is stuck at the end
            // counts too.
            if (Time.RealTotal - arrival > longestStand.Seconds) longestStand = (stage, Time.RealTotal - arrival);
            // The assignment sits before the limit, so the current mission is remembered past
            // mission 34 and examined once, on the frame it first appears.
            if (Data.GuideMission.Id > mission && (mission = Data.GuideMission.Id) <= EarlyMissions && Data.GuideMission.Done)
                doneOnArrival.Add(mission);
            // The list's own length tells which minute is due, so minutes[n - 1] belongs to minute
            // n. Without a hero the sample waits for a later frame.
            if (Time.RealTotal - start >= 60 * (minutes.Count + 1) && InGameManager.Hero is { StatModule: { } stats })
                minutes.Add(new Minute(stage, stats.GetTotalPower(), stats.GetDamage()));
        });
    }

    sealed record Minute(int Stage, double Power, double Attack);
}
