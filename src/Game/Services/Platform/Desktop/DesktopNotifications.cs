namespace Thornvale.Game.Services;

/// <summary>
/// Shows the latest due notification in the title of the minimised window. Restoring the window while one is shown counts as opening it.
/// </summary>
public sealed class DesktopNotifications : INotificationService, IPushService
{
    readonly List<LocalNotification> scheduled = [];
    LocalNotification? shown;

    public DesktopNotifications()
    {
        Loop.Current.App.TitleNotice = ShowDue;
        Loop.Current.App.Resumed.Add(OpenShown);
    }

    public Callbacks<LocalNotification> Opened { get; } = new();

    public bool Initialize() => true;

    /// <summary>There is no push server, so only local notifications are ever opened.</summary>
    public void Initialize(string appId) { }

    /// <summary>The title bar is the only channel.</summary>
    public void RegisterChannel(NotificationChannel channel) { }

    public void Send(LocalNotification notification, string channelId) => scheduled.Add(notification);

    public void CancelAll() => scheduled.Clear();

    string? ShowDue()
    {
        shown = scheduled.Where(static notification => notification.FireTime <= Clock.Now).MaxBy(static notification => notification.FireTime);
        return shown?.Text;
    }

    void OpenShown()
    {
        if (shown is not { } opened) return;
        shown = null;
        Opened.Raise(opened);
    }
}
