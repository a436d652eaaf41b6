/*
 * Runs the training panel of one meditation node. ShowState works out State from the node's level
 * and its periodic timer, clears what the previous state left running and calls the matching
 * setter. During training, CheckTimer refreshes the time, the advert buttons and the gem price on
 * each quarter tick until the timer completes. Starting, shortening and collecting go through
 * MeditationSystem and are followed by RedrawAll, because the timers live in the player data and
 * not in this view.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

/// <summary>Starts, shortens and collects the training of the selected meditation node.</summary>
public sealed class MeditationTreeInfoView : TreeInfoView<MeditationTreeNode>
{
    const int Stone = (int)eCurrencyType.MEDITATION_TRAIN_STONE, Gem = (int)eCurrencyType.GEM, MaxDots = 4;
    const float DotSeconds = .5f;

    static readonly Color Affordable = Utils.GetColor("794F3D");

    /// <summary>
    /// NONE is only the value before the first ShowState, which always sets one of the others.
    /// </summary>
    public enum eState { NONE = 0, BEFORE = 1, ING = 2, COMPLETE = 3, MAX = 4 }

    MeditationNodeView cellView = null!;
    SceneObject goOriginalTimeRoot = null!, goBeforeTimeRoot = null!, goButtonTrainAlready = null!;
    SceneObject goIngTraining = null!, goFinishTraining = null!, goButtonWatchAdOn = null!, goButtonWatchAdOff = null!;
    Label txtOriginalTime = null!, txtNeedCurrency = null!, txtCurTime = null!, txtAdTime = null!, txtGemCost = null!, txtInProgress = null!;
    Slider sliderTime = null!;

    public eState State { get; private set; }

    /// <summary>
    /// A completed training that hasn't been collected still has its timer, so it also keeps the
    /// next level from starting.
    /// </summary>
    protected override bool CanStartLevel => !Node.IsMaxLevel && Training is null;

    static PlayerData Player => PDManager.Data;

    /// <summary>
    /// Looked up on each read and not kept, so a timer that is added or removed elsewhere is
    /// noticed at the next check.
    /// </summary>
    PeriodicData? Training => TimerOf(ePeriodicKey.MEDITATION_TRAINING);
    PeriodicData? AdCooldown => TimerOf(ePeriodicKey.MEDITATION_TRAINING_AD);
    TweenId Dots => new("SetIng", Id);

    public override void SetCommon()
    {
        base.SetCommon();
        cellView.Init(Node, null);
        cellView.UpdateView();
        goOriginalTimeRoot.SetActive(!Node.IsMaxLevel);
        // At the highest level there is no next spec; the old text remains, but its root has just
        // been hidden. A training of 3725 seconds reads "01:02:05".
        if (Node.NextSpec is { } next) txtOriginalTime.Text = TimeSpan.FromSeconds(MeditationSystem.GetTrainingSecond(next)).ToString(@"hh\:mm\:ss");
    }

    public void SetBefore()
    {
        // BEFORE guarantees a next level, because ShowState tests for the highest level first.
        long cost = Node.NextSpec!.point_cost;
        bool isAffordable = WritePrice(txtNeedCurrency, Stone, cost), isFree = !MeditationSystem.IsTrainingFull;
        // An active node shows either the train button with its time or the "already" button,
        // depending on whether a training place is free. An inactive node shows none of them.
        ShowTrainButton(Node.IsActive && isFree, isAffordable);
        goBeforeTimeRoot.SetActive(Node.IsActive && isFree);
        goButtonTrainAlready.SetActive(Node.IsActive && !isFree);
    }

    public void SetIng()
    {
        string text = "PopupMeditation_InProgress".Localize();
        var dots = Tweens.Sequence();
        // Writes one to four dots, each for half a second, so a full round takes two seconds. Each
        // callback captures its own count.
        foreach (int count in Enumerable.Range(1, MaxDots)) dots.Call(() => txtInProgress.Text = text + new string('.', count)).Pause(DotSeconds);
        // The loop has no end of its own, so ShowState and Disabled must kill it by this id.
        dots.Tween.Loops(-1).RealTime().Id(Dots);
        goIngTraining.SetActive(true);
        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        // Fills in the time and prices now instead of leaving old ones until the first tick.
        CheckTimer();
    }

    public void SetComplete() => goFinishTraining.SetActive(true);

    public void SetMax() => goMaxTraining.SetActive(true);

    public void CheckTimer()
    {
        // If the timer has gone since the state was drawn, the panel is drawn again instead of
        // reading a null timer.
        if (RequireTraining("MeditationTreeInfoView:CheckTimer") is not { } timer)
        {
            RedrawPanel();
            return;
        }
        var next = Node.NextSpec!;
        txtCurTime.Text = timer.LeftTimeString;
        // The bar fills as the time runs out: 150 of 600 seconds left give 0.75. The cast keeps
        // the fraction.
        sliderTime.Value = 1 - (float)timer.LeftTime / MeditationSystem.GetTrainingSecond(next);
        // A completed training needs no advert or gem price, so the redraw takes the place of the
        // remaining steps.
        if (timer.IsComplete)
        {
            RedrawAll();
            return;
        }

        // Null means that an advert can be watched now. Having no adverts left comes before the
        // cooldown, whose remaining time is otherwise the text shown.
        string? refusal = Player.Profile.AdCountMeditationTree < 1 ? "PopupMeditation_Button_Ad_No_Avail".Localize() : AdCooldown?.LeftTimeString;
        goButtonWatchAdOn.SetActive(refusal is null);
        goButtonWatchAdOff.SetActive(refusal is not null);
        txtAdTime.Text = refusal ?? "";
        WritePrice(txtGemCost, Gem, MeditationSystem.GetFinishCost(next, timer));
    }

    public override void OnClickTrain()
    {
        // Checked again at the click, because the training places may have filled up since the
        // button was drawn.
        if (State != eState.BEFORE || !Node.IsActive || MeditationSystem.IsTrainingFull) return;

        if (MeditationSystem.BeginTraining(Node.NextSpec!)) SoundManager.PlaySFX("sfx_meditation_train");
        else PopupManager.ShowToast("Currency_Lack_MEDITATION_TRAIN_POINT".Localize());
        RedrawAll();
    }

    public void OnClickWatchAd()
    {
        // Having no adverts left or no training ends the click without a toast; only a running
        // cooldown is explained to the player.
        if (Player.Profile.AdCountMeditationTree < 1 || RequireTraining(nameof(OnClickWatchAd)) is not { } timer) return;
        if (AdCooldown is not null)
        {
            PopupManager.ShowToast("AD_In_CoolTime".Localize());
            return;
        }
        // The callback runs later and uses the timer captured at the click, so the advert shortens
        // the training it was started for even if another node is selected meanwhile.
        AdNetworkManager.ShowRewardAVIAd("meditation", isWatched =>
        {
            // An advert that wasn't watched shortens nothing and isn't logged as a reward.
            if (!isWatched) return;
            MeditationSystem.ShortenByAd(timer);
            RedrawAll();
            LogManager.AD_REWARD("meditation", "meditation_time_accel");
        });
    }

    public void OnClickCompleteByGem() => _ = CompleteByGem();

    public void OnClickComplete()
    {
        // COMPLETE also implies a next level, so NextSpec can be read below.
        if (State != eState.COMPLETE) return;
        MeditationSystem.CompleteTraining(Node.NextSpec!);
        RedrawAll();
    }

    protected override void Disabled() => Tweens.Kill(Dots);

    protected override void ShowState()
    {
        // The order matters: the highest level has no timer and would otherwise pass for BEFORE.
        // With a next level, a missing timer means not started, and a present one is either
        // running or waiting to be collected.
        State = Node.IsMaxLevel ? eState.MAX : Training is not { } timer ? eState.BEFORE : timer.IsComplete ? eState.COMPLETE : eState.ING;
        // Must come before the switch, because SetIng subscribes and starts the dots again.
        // Without it, each redraw during training would add another tick handler.
        UnsubscribeAll();
        Tweens.Kill(Dots);
        goIngTraining.SetActive(false);
        goFinishTraining.SetActive(false);
        switch (State)
        {
            case eState.BEFORE: SetBefore(); break;
            case eState.ING: SetIng(); break;
            case eState.COMPLETE: SetComplete(); break;
            default: SetMax(); break;
        }
    }

    /// <returns>Whether the player can pay it.</returns>
    static bool WritePrice(Label label, int currency, long price)
    {
        // An amount equal to the price is enough.
        bool isAffordable = ItemSystem.GetAmount(currency) >= price;
        label.Text = Utils.GetThousandCommaText(price);
        label.Color = isAffordable ? Affordable : Facade.COLOR_CURRENCY_LACK;
        return isAffordable;
    }

    async GameTask CompleteByGem()
    {
        // The pattern turns away a missing timer and a completed one, so no gems are spent on a
        // training that is already done.
        if (RequireTraining("MeditationTreeInfoView:CheckTimer") is not { IsComplete: false } timer) return;

        if (await MeditationSystem.BuyTraining(Node.NextSpec!, timer)) RedrawAll();
        else PopupManager.ShowToast("Currency_Lack_GEM".Localize());
    }

    /// <summary>
    /// Timers are kept under the id of the level being trained, not of the node, so a node without
    /// a next level has none.
    /// </summary>
    PeriodicData? TimerOf(ePeriodicKey key) => Node.NextSpec is { } next ? Player.Periodic.GetData(key, next.id) : null;

    PeriodicData? RequireTraining(string caller)
    {
        // Logs a missing timer but still returns null, so the callers have to handle it.
        if (Training is null) Log.Error($"{caller}:: There's no periodic data.");
        return Training;
    }
}
