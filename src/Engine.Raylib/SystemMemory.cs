using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>Controls the native heap used by the rasteriser and the graphics library.</summary>
public static partial class SystemMemory
{
    const int TrimmingThreshold = -1, MappingThreshold = -3, LargeBlock = 128 << 10, MaxKept = 16 << 20;
    const int MaxArenas = -8, FewArenas = 4;

    /// <summary>
    /// Otherwise Linux keeps each freed picture in the arena of the thread that allocated it: about 200 MB after the first start. Call it
    /// before threads start: each gets an arena of its own, whose gaps the others cannot use.
    /// </summary>
    public static void Spare()
    {
        if (!OperatingSystem.IsLinux()) return;
        SetOption(MappingThreshold, LargeBlock);
        // PERF: a software renderer allocates and frees some megabytes of small blocks in every frame. Unless they are kept, the system has
        // to provide them anew each time.
        SetOption(TrimmingThreshold, MaxKept);
        SetOption(MaxArenas, FewArenas);
    }

    /// <summary>Also returns the gaps between small blocks to the system.</summary>
    internal static void Trim()
    {
        if (OperatingSystem.IsLinux()) Trim(keep: 0);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
