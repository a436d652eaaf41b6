namespace Thornvale.Game.App;

/// <summary>Adds the test that depends on the login to <see cref="Utils"/>.</summary>
public static class NoticePlatforms
{
    extension(Utils)
    {
        /// <summary>Notices for everybody, and those for the platform of the player's login.</summary>
        public static bool CheckNotificationValidPlatform(eNotificationPlatformType platform) =>
            platform == eNotificationPlatformType.GLOBAL || platform.ToEnumString() == LogInManager.GetCachedAuthPlatform();
    }
}
