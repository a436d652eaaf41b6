namespace Thornvale.Engine.Raylib;

/// <summary>The graphics driver's own cache of compiled shaders.</summary>
public static class ShaderCache
{
    /// <summary>Call before opening a window on a full disk: Mesa maps its cache into memory and dies of a bus error there.</summary>
    public static void Disable()
    {
        if (OperatingSystem.IsLinux()) VirtualDisplay.SetVariable("MESA_SHADER_CACHE_DISABLE", "true", 1);
    }
}
