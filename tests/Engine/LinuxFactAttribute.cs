namespace Thornvale.Engine.Tests;

/// <summary>For tests that need a virtual display, a device such as /dev/full, or a system that lets them write to an open file.</summary>
sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "Needs Linux.";
}
