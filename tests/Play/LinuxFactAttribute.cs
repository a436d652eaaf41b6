namespace Thornvale.Play.Tests;

/// <summary>For tests that need a virtual display or a device such as /dev/full.</summary>
sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "Needs Linux.";
}
