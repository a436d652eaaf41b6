using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Services;

/// <param name="Delay">In seconds.</param>
public readonly record struct LocalNotification(string Channel, string Title, string Message, long Delay);

/// <summary>Plans what the device shall tell the player while the game is in the background, and takes it back when he returns.</summary>
public sealed class LocalNotificationManager : GameObjectSingleton<LocalNotificationManager>
{
    const string PushKey = "OPTION_LOCAL_PUSH", TitleKey = "Game_Title";
    const long Hour = 3600;

    static LocalNotificationManager() => StaticState.ResetBy(static () => Device = null);

    /// <summary>Shows notices while the game doesn't run. Desktops have no such service.</summary>
    public static INotificationDevice? Device { get; set; }

    public static bool IsLocalPushOn
    {
        get => Preferences.GetInt(PushKey, 1) == 1;
        set => Preferences.Set(PushKey, value ? 1 : 0);
    }

    protected override void Created()
    {
        base.Created();
        Loop.Current.App.Paused += AddCheckData;
        Loop.Current.App.Resumed += ClearNotification;
    }

    protected override void Destroyed()
    {
        Loop.Current.App.Paused -= AddCheckData;
        Loop.Current.App.Resumed -= ClearNotification;
        base.Destroyed();
    }

    static void ClearNotification() => Device?.CancelAll();

    static void AddCheckData()
    {
        if (Device is null || !IsLocalPushOn || !PDManager.IsInitialized) return;
        if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.OFFLINE_REWARD)) Plan("OfflineReward", SpecCall.Option(eOption.OFFLINE_REWARD_MAX_TIME) * Hour);
        else Plan("NewbieExitPush", 6 * Hour);
        CheckMeditationPoints();
        CheckMeditationTraining();
    }

    static void CheckMeditationPoints()
    {
        if (!ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.MEDITATION_MINIGAME)) return;
        long missing = MeditationSystem.GetMeditationMaxCount() - ItemSystem.GetAmount((int)eCurrencyType.MEDITATION_MINIGAME_POINT);
        if (missing > 0) Plan("MeditationMiniGamePoint", missing * (SpecCall.Option(eOption.MEDITATION_COUNT_REGEN_TIME) / 1000));
    }

    static void CheckMeditationTraining()
    {
        var trainings = PDManager.Data.Periodic.GetData(ePeriodicKey.MEDITATION_TRAINING);
        if (trainings.Count > 0) Plan("MeditationTraining", trainings.Min(static training => training.LeftTime));
    }

    static void Plan(string channel, long delay)
    {
        string text = $"LocalPush_{channel}{(channel.EndsWith("Push") ? "" : "Push")}";
        Device!.Schedule(new LocalNotification("CHANNEL_" + channel, TitleKey.Localize(), text.Localize(), delay));
    }
}

public interface INotificationDevice
{
    void Schedule(LocalNotification notification);
    void CancelAll();
}
