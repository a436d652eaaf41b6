namespace Thornvale.GameData.Rows;

public sealed partial class SpecNotification
{
    public int id;
    public int isShow;
    public eNotificationPlatformType platform;
    public string? update_time;
    public string? title_key;
    public string? desc_key;
}
