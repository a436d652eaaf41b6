/*
 * Names the platform of a SpecNotification row; the default is GLOBAL.
 */
namespace Thornvale.GameData.Enums;

public enum eNotificationPlatformType
{
    GLOBAL = 0,
    GOOGLE = 1,
    APPLE = 2,
}
