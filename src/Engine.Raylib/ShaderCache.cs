namespace Thornvale.Engine.Raylib;

/// <summary>
/// The graphics driver's own cache of compiled shaders. Mesa maps it into memory, and dies of a bus error if the disk has no room for it.
/// </summary>
public static class ShaderCache
{
    /// <summary>In bytes; the cache takes a few megabytes.</summary>
    const long NeededRoom = 64 * 1024 * 1024;

    /// <summary>Call before opening a window.</summary>
    public static void Disable()
    {
        if (OperatingSystem.IsLinux()) VirtualDisplay.SetVariable("MESA_SHADER_CACHE_DISABLE", "true", 1);
    }

    /// <inheritdoc cref="Disable"/>
    public static void DisableOnFullDisk()
    {
        string? chosen = Environment.GetEnvironmentVariable("MESA_SHADER_CACHE_DIR");
        if (!HasRoom(string.IsNullOrEmpty(chosen) ? UserFolders.Cache : chosen)) Disable();
    }

    /// <param name="folder">It need not exist yet.</param>
    public static bool HasRoom(string folder)
    {
        string? existing = Path.GetFullPath(folder);
        while (existing is not null && !Directory.Exists(existing)) existing = Path.GetDirectoryName(existing);
        try
        {
            return existing is not null && new DriveInfo(existing).AvailableFreeSpace >= NeededRoom;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without the cache the start is a little slower, but safe.
            return false;
        }
    }
}
