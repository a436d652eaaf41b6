/*
 * Measures what the game allocates while it runs alone for half an hour of its own time. A Player
 * first plays it for twenty minutes. Then each Step is bracketed by this thread's allocation
 * counter, so other threads' memory is not counted.
 */
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>The real game left to itself: waves come and fall, weapons change, stages are won and the server is told.</summary>
static class IdleBench
{
    const int PlayedMinutes = 20, IdleFrames = 30 * 60 * Loop.FramesPerSecond;

    public static void Run()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine);
        game.Enter();
        new Player(game).PlayFor(PlayedMinutes * 60);
        game.Play(120);

        long bytes = 0, cleanFrames = 0;
        for (int frame = 0; frame < IdleFrames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            long taken = GC.GetAllocatedBytesForCurrentThread() - before;
            bytes += taken;
            if (taken == 0) cleanFrames++;
        }
        Table.Row("half an hour left alone: frames that take no memory", 100.0 * cleanFrames / IdleFrames, "%");
        // Frames without allocation stay in the divisor: 1,800,000 bytes over the 1,800 s make 1
        // kB a second.
        Table.Row("memory of the others, saves included", bytes / 1000.0 * Loop.FramesPerSecond / IdleFrames, "kB a second");
    }
}
