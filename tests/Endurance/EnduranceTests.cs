/*
 * Plays the stage battle for long stretches of game time, far faster than real time, to find
 * standstills and growing memory. One test lets the hero fight automatically, fall, train and
 * climb; the other keeps a fixed crowd around him and counts allocated bytes. Both advance the
 * game only through Play and its kin, so nothing happens between the calls.
 */
using System.Diagnostics;
using System.Globalization;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Xunit.Abstractions;

namespace Thornvale.Game.Tests.Battle;

public sealed class EnduranceTests(ITestOutputHelper output) : StageTest
{
    /// <summary>No battle, entrance, walk or defeat lasts this long without a death.</summary>
    const int LongestLull = 60;

    const int TryAgainAfter = 45;

    /// <summary>One, unless THORNVALE_HOURS asks for more.</summary>
    static readonly double Hours = double.Parse(Environment.GetEnvironmentVariable("THORNVALE_HOURS") ?? "1", CultureInfo.InvariantCulture);

    [Fact]
    public void A_hero_falls_trains_and_gets_farther_for_hours()
    {
        Sandbox.TurnAutoOn();
        int seconds = (int)(Hours * 3600), falls = 0, firstFall = 0, lull = 0;
        long kills = 0, memory = 0, start = Stopwatch.GetTimestamp();
        for (int second = 1; second <= seconds; second++)
        {
            // Remembered from before the step, so that a death lasting several seconds counts as
            // one fall.
            bool wasDead = Hero.Death;
            Play(1);
            if (Hero.Death && !wasDead && falls++ == 0) firstFall = Player.Stage.BestStage;
            // Training waits for the first fall, so firstFall marks how far an untrained hero
            // gets. The best stage must later pass it by more than ten.
            if (falls > 0) Train();
            if (second % TryAgainAfter == 0) StageBattleController.StageClimbType = eStageClimbType.UP;
            // A kill or a dead hero sets the count back to zero; any other second adds one.
            lull = Player.AlwaysSave.TotalMonsterKillCount > kills || Hero.Death ? 0 : lull + 1;
            kills = Player.AlwaysSave.TotalMonsterKillCount;
            Assert.True(lull < LongestLull, $"Stuck after {second} s at stage {Player.Stage.CurStage}: {Battle.State}, {Hero.fsmModule!.State}");
            // The test doubles record each call and save. Kept for hours, those records would
            // count as growth of the game.
            Servers.Calls.Clear();
            Data.Player.TestPlayer.Server.Saves.Clear();
            // Measured at half time, when what loads only once is mostly in memory.
            if (second == seconds / 2) memory = GC.GetTotalMemory(true);
        }
        double growth = (GC.GetTotalMemory(true) - memory) / 1e6;
        output.WriteLine($"{Hours} h at {seconds / Stopwatch.GetElapsedTime(start).TotalSeconds:0} times real time: {kills} kills, {falls} falls, "
            + $"the first at stage {firstFall}, best stage {Player.Stage.BestStage}, {growth:0.0} MB more in the second half");
        Assert.True(falls > 0 && Player.Stage.BestStage > firstFall + 10);
        // A new region loads its monsters and its background.
        Assert.InRange(growth, double.MinValue, 8);
    }

    [Fact]
    public void A_steady_fight_allocates_nothing()
    {
        Enter(4);
        Until(() => IsFighting);
        Sandbox.Surround(24);
        Play(60);
        // A pool may still grow occasionally, and the heartbeat runs once a minute. Everything else repeats within each round.
        long least = long.MaxValue;
        for (int turn = 0; turn < 10 && least > 0; turn++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Play(20);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        // The head count belongs to the proof: with fewer than 24 enemies left, a round without
        // allocations would say little.
        Assert.Equal((24, 0), (Alive.Count, least));
    }

    /// <summary>
    /// Raises attack and health as far as they go. The pattern "or" binds tighter than &amp;&amp;,
    /// so CanUpgrade is asked for both stats and ends the loop.
    /// </summary>
    void Train()
    {
        foreach (var train in Player.Train.DicItems.Values)
            while (train.StatType is eStat.atk_power or eStat.max_hp && train.CanUpgrade) train.TryUpgrade();
    }
}
