/*
 * Shows how many daily quests have been claimed and pays a reward at each milestone. Init fills
 * the cells, then UpdateView moves the bar and sets each milestone's lock, dot and mark. A press
 * goes through TryGetReward, which redraws the view and calls OnReward, whether or not the claim
 * paid.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>The progress bar over the claimed daily quests, with a reward at each milestone.</summary>
public sealed class DailyQuestProgressView : Component
{
    public sealed class DailyProgressBundle
    {
        public CellItemView cellItem = null!;
        public Label txtCondition = null!;
        public SceneObject goComplete = null!, goLock = null!, goRedDot = null!;
    }

    const float GlideSeconds = .3f;
    const int FullDay = 12;

    List<DailyProgressBundle> listBundle = null!;
    Label txtTotalClearCount = null!;
    Slider sliderProgress = null!;
    Image goSliderFillNormal = null!, goSliderFillMax = null!;

    /// <summary>
    /// The value -1 means nothing has been shown yet, so the first Init places the bar without a
    /// glide.
    /// </summary>
    int shownCount = -1;

    /// <summary>Called after every claim attempt.</summary>
    public Action? OnReward { get; set; }

    [PublicAPI]
    public IReadOnlyList<DailyProgressBundle> ListBundle => listBundle;

    static PlayerQuest Quests => PDManager.Data.Quest;
    static IReadOnlyList<QuestData> Steps => Quests.GetQuestByCategory(eQuestCategory.DAILY_PROGRESS);

    public void Init()
    {
        InitCells();
        UpdateView(tween: shownCount >= 0);
    }

    public void InitCells()
    {
        // Zip stops at the shorter list, so spare steps or bundles are left alone here. UpdateView
        // indexes the steps by bundle and needs at least one step for each.
        foreach (var (step, bundle) in Steps.Zip(listBundle))
        {
            bundle.cellItem.InitCell(eItemCellViewType.QUEST_DAILY, QuestSystem.GetReward(step, isAd: false), _ => OnClickReward(step, bundle));
            bundle.txtCondition.Write(step.MaxValue);
        }
    }

    public void UpdateView(bool tween)
    {
        int count = Quests.CountRewarded(eQuestCategory.DAILY);
        // An animated call with an unchanged count leaves a running glide alone; a call without
        // animation sets the bar regardless.
        if (!tween || count != shownCount) ShowCount(shownCount = count, tween);

        for (int i = 0; i < listBundle.Count; i++)
        {
            var (step, bundle) = (Steps[i], listBundle[i]);
            bundle.cellItem.SetPressable(step.CanGetNormalReward);
            bundle.goRedDot.SetActive(step.CanGetNormalReward);
            // Locked means the target is not reached and the reward not taken. A claimed step
            // shows its mark instead.
            bundle.goLock.SetActive(!step.IsRewardable && !step.IsRewardNormalDone);
            bundle.txtCondition.Object.SetActive(!step.CanGetNormalReward);
            bundle.goComplete.SetActive(step.IsRewardNormalDone);
        }
    }

    public void OnClickReward(QuestData step, DailyProgressBundle bundle) => _ = TryGetReward(step, bundle);

    public async GameTask TryGetReward(QuestData step, DailyProgressBundle bundle)
    {
        if (!step.CanGetNormalReward) return;

        bool isPaid = await QuestSystem.RewardQuestProgress(step);
        // The view may have been closed during the wait, and then nothing is drawn or reported.
        if (!IsRunning) return;
        if (isPaid) bundle.cellItem.SendOff(QuestSystem.GetReward(step, isAd: false));
        UpdateView(true);
        OnReward?.Invoke();
    }

    void ShowCount(int count, bool tween)
    {
        int total = Quests.GetQuestByCategory(eQuestCategory.DAILY).Count;
        float place = PlaceOf(count);
        // One of two fills is shown, split at 12 daily quests, and the slider must drive the one
        // that is visible.
        goSliderFillNormal.Object.SetActive(total >= FullDay);
        goSliderFillMax.Object.SetActive(total < FullDay);
        sliderProgress.Fill = total >= FullDay ? goSliderFillNormal : goSliderFillMax;
        txtTotalClearCount.Text = $"{count}/{total}";
        // Stops the earlier glide, which would otherwise keep writing its own values over the new
        // one.
        Tweens.KillOf(sliderProgress);
        if (tween) Tweens.Number(sliderProgress, sliderProgress.Value, place, GlideSeconds, static (bar, value) => bar.Value = value).RealTime();
        else sliderProgress.Value = place;
    }

    /// <summary>The milestones are evenly spaced, so the fill is interpolated between their targets.</summary>
    static float PlaceOf(int count)
    {
        // Holds the target just passed, so targets must rise. With targets 3, 6 and 10, a count of
        // 4 stops at i = 1 with before = 3: (1 + 1/3) / 3 is about 0.44. At 10 or more, or with no
        // steps, the bar is full.
        int before = 0;
        for (int i = 0; i < Steps.Count; before = Steps[i++].MaxValue)
            if (count < Steps[i].MaxValue) return (i + (float)(count - before) / (Steps[i].MaxValue - before)) / Steps.Count;
        return 1;
    }
}
