namespace Thornvale.Game.Services;

public readonly record struct NotificationChannel(string Id, string Name, string Description, int Importance);

public sealed record LocalNotification(string Title, string Text, DateTime FireTime, string SmallIcon, string LargeIcon);

/// <summary>Shows notifications while the game is in the background.</summary>
public interface INotificationService
{
    bool Initialize();
    void RegisterChannel(NotificationChannel channel);
    void Send(LocalNotification notification, string channelId);

    /// <summary>Cancels the scheduled notifications and removes those that are shown.</summary>
    void CancelAll();
}

public interface IPushService
{
    /// <summary>The player has returned to the game through a notification.</summary>
    Callbacks<LocalNotification> Opened { get; }

    void Initialize(string appId);
}
