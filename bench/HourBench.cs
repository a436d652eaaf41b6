using System.Globalization;
using Thornvale.Engine.Raylib;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Common;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Services;
using Thornvale.Game.World;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>
/// Memory with window, sounds and server in the process. A round visits every screen, every battle mode and every region; rounds
/// repeat for an hour of game time, and three times at least. It runs as fast as it can and draws one frame in two seconds.
/// </summary>
static class HourBench
{
    const int Hour = 3600, MinRounds = 3, SecondsPerPlace = 10;

    /// <summary>In seconds. The stages' fight cleans up after so many, but here it stands still, or its enemies can't fall.</summary>
    const int FiveStages = 150;

    public static void Run()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine) { SharesGameData = true, FramesPerPicture = 2 * Loop.FramesPerSecond };
        using var window = new BenchWindow(game.Loop);
        List<long> samples = [];
        double nextCleanUp = 0;
        (long Bytes, long CountedAgain, string Moment) highest = default;
        game.Loop.On(Phase.Draw, () =>
        {
            // As a window does when it presents a frame; unfinished ones would pile up.
            OffscreenRenderer.Finish();
            long now = Environment.WorkingSet;
            samples.Add(now);
            if (now > highest.Bytes) highest = (now, MappedFiles.CountedAgain(), Describe());
            if (Time.RealTotal < nextCleanUp) return;
            nextCleanUp = Time.RealTotal + FiveStages;
            Utils.CleanUpMemory();
        });
        var player = new BenchPlayer(machine, game);
        player.Begin();
        player.FoundGuild();

        List<double> rounds = [];
        while (Time.RealTotal < Hour || rounds.Count < MinRounds)
        {
            samples.Clear();
            PlayRound(machine, game, player);
            rounds.Add(samples.Average() / 1e6);
        }

        using var process = Process.GetCurrentProcess();
        Table.Row($"peak memory in {Time.RealTotal / 60:0} minutes that visit every screen and mode", (process.PeakWorkingSet64 - highest.CountedAgain) / 1e6, "MB",
            atMost: 480);
        Table.Row("resident size at that peak, in which .NET's second mapping of its files counts again", process.PeakWorkingSet64 / 1e6, "MB");
        Table.Row($"highest sample, {highest.Moment}", highest.Bytes / 1e6, "MB");
        // The first round loads what the later ones reuse. The margin is the noise between equal rounds.
        Table.Row("growth: the last round's mean against the second's", rounds[^1] / rounds[1], "times", atMost: 1.03);
        foreach (var (index, mean) in rounds.Index()) Table.Row($"mean of round {index + 1}", mean, "MB");
    }

    /// <summary>Where the game is, and what can be told apart of its memory.</summary>
    static string Describe()
    {
        string files = "";
        if (OperatingSystem.IsLinux())
        {
            string line = File.ReadLines("/proc/self/status").First(static line => line.StartsWith("RssFile", StringComparison.Ordinal));
            files = $", mapped files {long.Parse(line.Split('\t', ' ')[^2], CultureInfo.InvariantCulture) / 1000} MB";
        }
        return $"in {InGameManager.BattleMode} at {Time.RealTotal / 60:0} minutes under {InputManager.Screens.LastOrDefault()?.Name ?? "no screen"}: "
            + $"managed heap {GC.GetGCMemoryInfo().TotalCommittedBytes / 1e6:0} MB{files}";
    }

    static void PlayRound(Machine machine, GameRun game, BenchPlayer player)
    {
        new Tour(game, player).Run();
        foreach (var mode in Enum.GetValues<eBattleMode>())
        {
            player.Enter(mode);
            game.Play(SecondsPerPlace);
        }
        player.Leave();
        var regions = Enumerable.Range(1, BenchPlayer.Stage).DistinctBy(static order => SpecCall.GetStage(eStageType.NORMAL, order)!.bg_resource);
        foreach (int order in regions)
        {
            player.GoToStage(order);
            game.Play(SecondsPerPlace);
        }
        player.GoToStage(1);
        // A new day brings new tickets.
        machine.Clock.Pass(TimeSpan.FromDays(1));
        game.Play(3);
    }
}
