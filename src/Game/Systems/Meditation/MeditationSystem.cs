using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Systems.Meditation;

/// <summary>Rules of meditation: timed training of tree nodes, and the regenerating points of the mini-game.</summary>
public static partial class MeditationSystem
{
    /// <summary>How many nodes can be trained at once.</summary>
    public const int TRAIN_MAX_COUNT = 1;

    const int PointTimer = 0;

    /// <summary>These effects are in percent. Single precision, because today's amounts depend on it: 50 % more than 100 points are 149.</summary>
    const double Percent = 0.01f;

    static MeditationSystem() => StaticState.ResetBy(static () => OnTrainStateUpdated.Clear());

    public static MeditationTreeModel TreeModel { get; } = new();

    /// <summary>A training has begun or ended.</summary>
    public static Callbacks OnTrainStateUpdated { get; } = new();

    /// <summary>No further training can start. One that has ended counts until it is collected.</summary>
    public static bool IsTrainingFull => PDManager.Data.Periodic.GetData(ePeriodicKey.MEDITATION_TRAINING).Count >= TRAIN_MAX_COUNT;

    public static void Init()
    {
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        TreeModel.Init();
        FillMiniGameBoard();
        TimeManager.OnTick += CheckMiniGamePointTimer;
    }

    public static void Clear() => TimeManager.OnTick -= CheckMiniGamePointTimer;

    /// <summary>Pays for the next level of a node and starts its training.</summary>
    /// <returns>False if no further training can start or the stones do not suffice; nothing is paid then.</returns>
    public static bool BeginTraining(SpecMeditationTree spec)
    {
        if (IsTrainingFull || !ItemSystem.UseItem((int)eCurrencyType.MEDITATION_TRAIN_STONE, spec.point_cost, "meditation_train", "meditation_train"))
            return false;

        AddTraining(spec);
        LogManager.TRAINING_LEVEL_UP(spec.point_cost, nameof(eCurrencyType.MEDITATION_TRAIN_STONE), spec.level, spec.group_id);
        return true;
    }

    /// <summary>False when the node is being trained already.</summary>
    public static bool AddTraining(SpecMeditationTree spec)
    {
        long duration = GetTrainingSecond(spec);
        if (!PDManager.Data.Periodic.AddData(new PeriodicData(spec.id, ePeriodicKey.MEDITATION_TRAINING, duration, false))) return false;
        AnnounceTraining();
        return true;
    }

    /// <summary>The training time after the hero's reduction.</summary>
    public static long GetTrainingSecond(long second) => (long)((1 - HeroEffectSystem.Value(eHeroEffect.TRAINING_TIME_REDUCE) * Percent) * second);

    public static long GetTrainingSecond(SpecMeditationTree spec) => GetTrainingSecond(spec.meditation_total_time / 1000);

    /// <summary>The gems that end a running training now.</summary>
    public static long GetFinishCost(SpecMeditationTree spec, PeriodicData training) =>
        spec.GetCompleteGemCost((training.LeftTime - 1f) / GetTrainingSecond(spec));

    /// <summary>Ends a running training for gems and learns the node.</summary>
    /// <returns>False if the player has too few gems or the server refused.</returns>
    public static async GameTask<bool> BuyTraining(SpecMeditationTree spec, PeriodicData training)
    {
        long price = GetFinishCost(spec, training);
        if (ItemSystem.GetAmount((int)eCurrencyType.GEM) < price) return false;

        // The server finds the price in the saved timer, which is not there yet right after the start.
        _ = PDManager.SaveImmediately(eUserData.Periodic);
        if (!await NetworkManager.RequestMeditationTrainReduce((int)training.LeftTime)) return false;

        LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, price, "meditation_training", "meditation_training");
        // The server has charged the gems, so the level must be recorded before the save.
        CompleteTraining(spec);
        _ = PDManager.SaveImmediately(eUserData.Meditation, eUserData.Periodic);
        return true;
    }

    /// <summary>After a watched advert: cuts the time, starts the cool-down and uses up one of the day's adverts.</summary>
    public static void ShortenByAd(PeriodicData training)
    {
        var player = PDManager.Data;
        training.ReduceTime(SpecCall.Option(eOption.MEDITATION_AD_TIME_REDUCE) / 1000);
        player.Periodic.AddData(new PeriodicData(training.Id, ePeriodicKey.MEDITATION_TRAINING_AD, SpecCall.Option(eOption.MEDITATION_AD_COOLTIME) / 1000, true));
        player.Profile.AdCountMeditationTree--;
        PDManager.RequestSave(eUserData.Profile);
    }

    /// <summary>Learns the node. The caller checks that the timer has ended or was paid for.</summary>
    public static bool CompleteTraining(SpecMeditationTree spec)
    {
        var player = PDManager.Data;
        if (!player.Periodic.RemoveData(ePeriodicKey.MEDITATION_TRAINING, spec.id) || !player.Meditation.AddTrained(spec)) return false;
        PopupManager.Show(ePopupType.REWARD);
        PopupManager.GetPopup<PopupReward>()?.SetMeditationState(spec);
        MissionConditionSystem.ReportMission(eMissionType.MEDITATION_TREE_COMPLETE, 1);
        AnnounceTraining();
        return true;
    }

    public static int GetMeditationMaxCount() => SpecCall.Option(eOption.MEDITATION_COUNT) + (int)HeroEffectSystem.Value(eHeroEffect.MAX_MEDITATION_POINT_UP);

    /// <summary>For each block that is cleared.</summary>
    public static int GetMeditationPointPerObject() =>
        (int)((1 + HeroEffectSystem.Value(eHeroEffect.MEDITATION_REWARD_RATE_UP) * Percent) * SpecCall.Option(eOption.MEDITATION_POINT_PER_OBJECT));

    /// <summary>Runs once a second. Also grants the points that accrued while the game was closed.</summary>
    public static void CheckMiniGamePointTimer()
    {
        var timers = PDManager.Data.Periodic;
        long missing = GetMeditationMaxCount() - ItemSystem.GetAmount((int)eCurrencyType.MEDITATION_MINIGAME_POINT);
        var timer = timers.GetData(ePeriodicKey.MEDITATION_MINIGAME_POINT, PointTimer);
        if (timer is null)
        {
            if (missing > 0) timers.AddData(new PeriodicData(PointTimer, ePeriodicKey.MEDITATION_MINIGAME_POINT, SpecCall.Option(eOption.MEDITATION_COUNT_REGEN_TIME) / 1000, false));
            return;
        }
        if (missing > 0 && !timer.IsComplete) return;

        long points = Math.Min(timer.CycleCount, missing);
        timers.RemoveData(timer);
        if (points > 0) PDManager.Data.Meditation.AddMiniGamePoint(points);
    }

    static void AnnounceTraining()
    {
        PDManager.RequestSave(eUserData.Meditation, eUserData.Periodic);
        OnTrainStateUpdated.Raise();
    }
}
