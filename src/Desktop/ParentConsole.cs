using System.Runtime.InteropServices;

namespace Thornvale.Desktop;

/// <summary>
/// On Windows the program has no console of its own, because closing that would end the game unsaved. What is printed for a person is
/// printed in the console that has started it, if any.
/// </summary>
static partial class ParentConsole
{
    const uint ParentProcess = uint.MaxValue;

    /// <summary>Call before the first output.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(ParentProcess);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);
}
