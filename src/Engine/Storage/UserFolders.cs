using System.Reflection;

namespace Thornvale.Engine.Storage;

/// <summary>The system's standard folders for a program's files.</summary>
public static class UserFolders
{
    /// <summary>The product's name in small letters, with hyphens for spaces.</summary>
    static readonly string Name = typeof(UserFolders).Assembly.GetCustomAttribute<AssemblyProductAttribute>()!.Product.ToLowerInvariant().Replace(' ', '-');

    /// <summary>Saves and preferences.</summary>
    public static string Data => Under("XDG_DATA_HOME", Environment.SpecialFolder.LocalApplicationData);

    /// <summary>Files that can be regenerated.</summary>
    public static string Cache => OperatingSystem.IsWindows() ? Path.Combine(Data, "cache")
        : OperatingSystem.IsMacOS() ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Library", "Caches", Name)
        : Under("XDG_CACHE_HOME", Environment.SpecialFolder.UserProfile, ".cache");

    static string Under(string variable, Environment.SpecialFolder fallback, string below = "")
    {
        string? chosen = Environment.GetEnvironmentVariable(variable);
        // An empty home, as some containers have, must not become the root folder.
        string top = Environment.GetFolderPath(fallback, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(!string.IsNullOrEmpty(chosen) ? chosen : top.Length > 0 ? Path.Combine(top, below) : Path.GetTempPath(), Name);
    }
}
