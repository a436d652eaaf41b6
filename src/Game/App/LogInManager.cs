namespace Thornvale.Game.App;

/// <summary>The player's account. So far it only knows how he logged in last.</summary>
public static partial class LogInManager
{
    public const string LastPlatformFile = "last_login_platform.dat";

    /// <summary>"GUEST", "GOOGLE", "APPLE", or empty before the first login.</summary>
    public static string GetCachedAuthPlatform() => LocalDataManager.Instance?.LocalData.Load<string>(LastPlatformFile) ?? "";
}
