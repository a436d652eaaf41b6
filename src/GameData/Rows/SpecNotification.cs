/*
 * Describes a notice for a platform; isShow is an int flag, and update_time is kept as text.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecNotification : SpecRow
{
    public int isShow;
    public eNotificationPlatformType platform;
    public string? update_time;
    public string? title_key;
    public string? desc_key;
}
