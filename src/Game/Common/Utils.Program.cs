using System.Diagnostics;
using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <content>Versions, links, memory and timing.</content>
public static partial class Utils
{
    const int IncrementalSteps = 5;
    const long MinGrowthToCleanUp = 8 << 20;

    static long heapAfterCleanUp, committedAfterCleanUp;
    static readonly Stopwatch stopwatch = new();

    /// <summary>The version without its dots: 1.4.12 is 1412. So all versions need the same number of digits.</summary>
    public static int GetGameVersion() => int.Parse(Application.Version.Replace(".", ""));

    /// <summary>For 2.3.45, 2345; 0 unless there are three parts.</summary>
    public static int GetVersionAsNumber(string version) =>
        version.Split('.') is [var a, var b, var c] ? int.Parse(a) * 1000 + int.Parse(b) * 100 + int.Parse(c.Length > 2 ? c[..2] : c) : 0;

    /// <summary>Quits after the last save.</summary>
    public static void ExitGame() => Loop.Current.App.Quit();

    public static void GoToStore() => Application.OpenURL(Links.Instance.Store);
    public static void GoToDiscord() => Application.OpenURL(Links.Instance.Community);
    public static void GoToFaceBookForTW() => Application.OpenURL(Links.Instance.SocialPageTaiwan);
    public static void GoToProbLink(eProbLinkType type)
    {
        if (HasProbLink(type)) Application.OpenURL(Links.Instance.Probabilities[type]);
    }

    /// <summary>Only an absolute https address counts as an odds page.</summary>
    public static bool HasProbLink(eProbLinkType type) =>
        Uri.TryCreate(Links.Instance.Probabilities.GetValueOrDefault(type), UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps;

    /// <summary>
    /// A full collection, for moments when a late frame goes unnoticed. Skipped when the heap, gaps included, has hardly grown since the last.
    /// </summary>
    public static void CleanUpMemory()
    {
        if (GC.GetGCMemoryInfo().TotalCommittedBytes - committedAfterCleanUp < MinGrowthToCleanUp) return;
        // Also returns the freed memory to the system.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        committedAfterCleanUp = GC.GetGCMemoryInfo().TotalCommittedBytes;
        heapAfterCleanUp = GC.GetTotalMemory(forceFullCollection: false);
    }

    /// <summary>
    /// Starts a full collection beside the game if the heap has grown; it holds the game up for a millisecond. Left alone, the heap keeps up
    /// to 60 MB of destroyed screens.
    /// </summary>
    public static void CleanUpMemoryInBackground()
    {
        long heap = GC.GetTotalMemory(forceFullCollection: false);
        bool hasGrown = heap - heapAfterCleanUp >= MinGrowthToCleanUp;
        if (hasGrown) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        // The result of a collection under way shows at a later call.
        if (hasGrown || heap < heapAfterCleanUp) heapAfterCleanUp = heap;
    }

    /// <summary>Spreads a collection over a few frames. The runtime has no time slices, so each step collects the young generation.</summary>
    [PublicAPI]
    public static async GameTask GCIncremental()
    {
        for (int step = 0; step < IncrementalSteps; step++)
        {
            GC.Collect(0, GCCollectionMode.Optimized);
            await Wait.NextFrame();
        }
    }

    /// <summary>Restarts the one shared stopwatch.</summary>
    public static void StartTimer() => stopwatch.Restart();

    /// <summary>Whole milliseconds since <see cref="StartTimer"/>.</summary>
    public static float StopTimer()
    {
        stopwatch.Stop();
        return stopwatch.ElapsedMilliseconds;
    }

    /// <summary>The type's interfaces, then its base types from the nearest up to but excluding <see cref="Component"/>.</summary>
    public static IEnumerable<Type> GetParentTypes(Type type)
    {
        foreach (var contract in type.GetInterfaces()) yield return contract;
        for (var ancestor = type.BaseType; ancestor is not null && ancestor != typeof(Component)
            && ancestor != typeof(object); ancestor = ancestor.BaseType)
            yield return ancestor;
    }
}
