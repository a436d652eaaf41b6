namespace Thornvale.Game.App;

/// <summary>
/// Collects the young generation soon after a frame that has built much, when its few milliseconds go unnoticed. Left alone, the runtime
/// would do so in the midst of the next such frame, which already takes long.
/// </summary>
sealed class YoungMemory : Component
{
    /// <summary>The bytes that a frame allocates at least if it builds a screen.</summary>
    const long Much = 1 << 20;

    /// <summary>In seconds. Until then the new screen moves.</summary>
    const double Delay = .4;

    double dueAt = double.PositiveInfinity;
    long allocated;
    int collections;

    protected override void LateUpdate()
    {
        long before = allocated;
        allocated = GC.GetAllocatedBytesForCurrentThread();
        if (allocated - before >= Much) (dueAt, collections) = (Time.RealTotal + Delay, GC.CollectionCount(0));
        if (Time.RealTotal < dueAt) return;
        dueAt = double.PositiveInfinity;
        if (GC.CollectionCount(0) == collections) GC.Collect(0);
    }
}
