using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib;

/// <summary>The memory that the painting and graphics libraries take, outside of .NET.</summary>
static partial class SystemMemory
{
    const int MappingThreshold = -3, LargeBlock = 256 << 10;

    /// <summary>Linux would keep every freed picture for the thread that painted it: some 200 MB after the first start.</summary>
    public static void GiveLargeBlocksBack()
    {
        if (OperatingSystem.IsLinux()) SetOption(MappingThreshold, LargeBlock);
    }

    /// <summary>Returns the gaps between small blocks too.</summary>
    public static void Trim()
    {
        if (OperatingSystem.IsLinux()) Trim(keep: 0);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
