namespace Thornvale.Bench;

static class Steady
{
    public const int Turns = 6;

    /// <summary>
    /// A pool may still reach a new height now and then, or a picture be seen for the first time. What the frames themselves need
    /// comes round in every turn, so the least turn counts.
    /// </summary>
    public static double BytesPerFrame(Action frame, int seconds)
    {
        long least = long.MaxValue;
        for (int turn = 0; turn < Turns; turn++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < seconds * Loop.FramesPerSecond; i++) frame();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least / (double)(seconds * Loop.FramesPerSecond);
    }
}
