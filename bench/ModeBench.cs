using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>What the frames of a running fight allocate in each battle mode, with pets, guardian and drawing.</summary>
static class ModeBench
{
    const int Frames = 3 * Loop.FramesPerSecond, Turns = 8, Visits = 2, GuardianCalls = 40, GuardianSeconds = 10;

    static long allFrames, cleanFrames;

    public static void Run()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine) { FramesPerPicture = 1 };
        game.Loop.Rendering.Screen = new NoScreen();
        var player = new BenchPlayer(machine, game);
        player.Begin();
        player.FoundGuild();

        var modes = Enum.GetValues<eBattleMode>().Select(mode => (Mode: mode, Bytes: Measure(game, player, mode))).ToList();
        Table.Row($"allocation in a steady battle frame, the worst of {modes.Count} modes", modes.Max(static mode => mode.Bytes), "bytes", atMost: 0);
        foreach (var (mode, bytes) in modes.Where(static mode => mode.Bytes > 0)) Table.Row($"in {mode}", bytes, "bytes");
        Table.Row("frames that allocate nothing, first uses, waves and saves included", 100.0 * cleanFrames / allFrames, "%");

        player.Enter(eBattleMode.STAGE);
        long guardian = Enumerable.Range(0, GuardianCalls).Min(_ => MeasureGuardian(game));
        Table.Row($"allocation in a guardian's call and the {GuardianSeconds} s after it", guardian, "bytes", atMost: 0);
    }

    /// <returns>Bytes per frame in the best turn. Saves, a boss's change of phase and growing pools allocate in some of the turns.</returns>
    static double Measure(GameRun game, BenchPlayer player, eBattleMode mode) => Enumerable.Range(0, Visits).Min(_ =>
    {
        player.Enter(mode);
        long least = Enumerable.Range(0, Turns).Min(_ => Allocation(game, Frames));
        if (InGameManager.BattleMode != mode || InGameManager.Battle!.State != eBattleState.BATTLE)
            throw new InvalidOperationException($"The fight of {mode} has ended early.");
        return (double)least / Frames;
    });

    /// <summary>Frames in which a wave arrives are not steady, and do not count.</summary>
    static long Allocation(GameRun game, int frames)
    {
        long bytes = 0;
        for (int frame = 0; frame < frames; frame++)
        {
            int units = UnitSpawner.ListSpawnedUnit.Count;
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            long taken = GC.GetAllocatedBytesForCurrentThread() - before;
            if (UnitSpawner.ListSpawnedUnit.Count <= units) bytes += taken;
            allFrames++;
            if (taken == 0) cleanFrames++;
        }
        return bytes;
    }

    static long MeasureGuardian(GameRun game)
    {
        game.Play(GuardianSeconds);
        int calls = HeavyFight.GuardianCalls;
        long before = GC.GetAllocatedBytesForCurrentThread();
        HeavyFight.CallGuardian();
        long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        if (HeavyFight.GuardianCalls == calls) throw new InvalidOperationException("The guardian was not called.");
        // The call is counted in the preferences. Writing their file allocates, like every save.
        game.Loop.Preferences.Flush();
        return bytes + Allocation(game, GuardianSeconds * Loop.FramesPerSecond);
    }

    /// <summary>Has the draw lists built, and shows nothing.</summary>
    sealed class NoScreen : IScreen
    {
        public Vector2 ViewPixels => Rendering.ViewSize;

        public bool TryShow(IReadOnlyList<Camera> cameras) => true;
    }
}
