/*
 * Turns the player's progress into timed reminders at each pause. InitNotification prepares the
 * service, then AddCheckData runs the checks, each of which sends at most one reminder through
 * Remind. Delays are seconds counted from the moment of pausing. Resuming cancels the whole batch,
 * so the next pause computes it afresh without duplicates.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Services;

/// <summary>Schedules reminders when the game goes to the background, and cancels them when it returns.</summary>
public sealed class LocalNotificationManager : GameObjectSingleton<LocalNotificationManager>
{
    const int DefaultImportance = 3;
    /// <summary>
    /// In seconds, as AddSeconds expects: 6 * 3600 = 21600.
    /// </summary>
    const long Hour = TimeSpan.SecondsPerHour, NewbieDelay = 6 * Hour;

    static readonly Setting<bool> push = new("OPTION_LOCAL_PUSH", true);

    public static bool IsLocalPushOn
    {
        get => push.Value;
        set => push.Value = value;
    }

    static INotificationService Service => PlatformServices.Notifications;

    static bool HasOfflineReward => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.OFFLINE_REWARD);

    public static void InitNotification() => Guard.Run("Scheduling notifications", static () =>
    {
        if (InitAndroid()) AddCheckData();
    });

    public static bool InitAndroid() => Service.Initialize();

    public static void ClearNotification() => Service.CancelAll();

    public static void AddCheckData()
    {
        // The checks below read player data, so nothing is scheduled before it is loaded.
        if (!IsLocalPushOn || !PDManager.IsInitialized) return;
        CheckNewbieExitPush();
        CheckOfflineRewardPush();
        CheckMeditationMiniGamePointPush();
        CheckMeditationTrainingPush();
    }

    /// <param name="time">Seconds from now.</param>
    [PublicAPI]
    public static void AddNotification(string channel, string title, string message, long time) => AddAndroidNotification(channel, title, message, time);

    /// <inheritdoc cref="AddNotification"/>
    public static void AddAndroidNotification(string channel, string title, string message, long time)
    {
        // The channel is registered before the notification that refers to it; its id doubles as
        // name and description.
        Service.RegisterChannel(new NotificationChannel(channel, channel, channel, DefaultImportance));
        Service.Send(new LocalNotification(title, message, Clock.Now.AddSeconds(time), "icon_s", "icon_l"), channel);
    }

    protected override void Enabled()
    {
        Subscribe(Loop.Current.App.Paused, InitNotification);
        Subscribe(Loop.Current.App.Resumed, ClearNotification);
    }

    static void CheckNewbieExitPush()
    {
        // The opposite condition to CheckOfflineRewardPush, so a pause schedules one of the two
        // reminders, not both.
        if (!HasOfflineReward) Remind("CHANNEL_NewbieExitPush", "LocalPush_NewbieExitPush", NewbieDelay);
    }

    static void CheckOfflineRewardPush()
    {
        // The option is in hours: a value of 8 would give 28800 seconds.
        if (HasOfflineReward) Remind("CHANNEL_OfflineReward", "LocalPush_OfflineRewardPush", SpecCall.Option(eOption.OFFLINE_REWARD_MAX_TIME) * Hour);
    }

    static void CheckMeditationMiniGamePointPush()
    {
        if (!ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.MEDITATION_MINIGAME)) return;
        long missing = MeditationSystem.GetMeditationMaxCount() - ItemSystem.GetAmount((int)eCurrencyType.MEDITATION_MINIGAME_POINT);
        // The option is in milliseconds; whole division drops any fraction of a second.
        long secondsEach = SpecCall.Option(eOption.MEDITATION_COUNT_REGEN_TIME) / 1000;
        // The reminder falls due when the points are full again: 3 missing at 600 seconds each
        // give 1800. With none missing there is nothing to announce.
        if (missing > 0) Remind("CHANNEL_MeditationMiniGamePoint", "LocalPush_MeditationMiniGamePointPush", missing * secondsEach);
    }

    static void CheckMeditationTrainingPush()
    {
        var trainings = PDManager.Data.Periodic.GetData(ePeriodicKey.MEDITATION_TRAINING);
        // Reminds only once the maximum number of trainings is reached; the smallest remaining
        // time is that of the first to finish.
        if (trainings.Count >= MeditationSystem.TRAIN_MAX_COUNT)
            Remind("CHANNEL_MeditationTraining", "LocalPush_MeditationTrainingPush", trainings.Min(static training => training.LeftTime));
    }

    static void Remind(string channel, string textKey, long seconds) => AddAndroidNotification(channel, "Game_Title".Localize(), textKey.Localize(), seconds);
}
