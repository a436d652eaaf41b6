using System.Collections.Concurrent;

namespace Thornvale.Game.Common;

/// <summary>Resets static state between runs in one process, such as tests. Each class with static state registers its reset here.</summary>
public static class StaticState
{
    // Several threads use classes for the first time while the game starts.
    static readonly ConcurrentQueue<Action> resets = [];

    /// <summary>Call this from the static constructor of the class that owns the state.</summary>
    public static void ResetBy(Action reset) => resets.Enqueue(reset);

    public static void Reset()
    {
        foreach (var reset in resets) reset();
    }
}
