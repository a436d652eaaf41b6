/*
 * Ties a mission row to one quest, its gauge and its single reward. Init binds and draws it, and
 * property changes redraw it with animation. A press runs the subclass's claim, while the effect
 * follows from the quest's reward event, which ends in OnReward.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>
/// A mission row outside the quest popup, with one reward and no guide button. It follows one quest from <see cref="Init"/> until it is
/// disabled.
/// </summary>
public abstract class CellSingleRewardQuest : Component
{
    const string StampState = "Complete";

    Label txtDesc = null!;
    CellItemView cellItemNormal = null!;
    MissionGauge gauge = null!;
    SceneObject goReceiveOn = null!, goClearedNormal = null!, goClearedNormal2 = null!;

    /// <summary>Called after the effect of a reward that was taken.</summary>
    public Action? OnReward { get; set; }

    public QuestData Data { get; private set; } = null!;

    [PublicAPI]
    public CellItemView CellItemNormal => cellItemNormal;

    public bool CanGetNormalReward => Data.CanGetNormalReward;

    public void Init(QuestData quest)
    {
        // Drops the previous quest's events first, so they cannot redraw a row that now holds
        // another quest.
        UnsubscribeAll();
        Data = quest;
        var row = quest.Spec!;
        MissionConditionSystem.GetConditionDesc(txtDesc, row.type, row.value);
        // A reward id of 0 means no reward: the cell is hidden and not initialised.
        cellItemNormal.Object.SetActive(row.normal_reward_id != 0);
        if (row.normal_reward_id != 0)
            cellItemNormal.InitCell(eItemCellViewType.QUEST_DAILY, QuestSystem.GetReward(quest, isAd: false), _ => OnClickRewardNormal());
        // The first draw sets the gauge at once; the animated overload is used only from the
        // subscription on.
        UpdateView(isTween: false);
        Subscribe(quest.OnPropertyChanged, UpdateView);
        Subscribe(quest.OnNormalRewardComplete, OnNormalRewardComplete);
    }

    public void UpdateView() => UpdateView(isTween: true);

    public virtual void UpdateView(bool isTween)
    {
        goReceiveOn.SetActive(CanGetNormalReward);
        goClearedNormal.SetActive(Data.IsRewardNormalDone);
        goClearedNormal2.SetActive(Data.IsRewardNormalDone);
        cellItemNormal.SetPressable(CanGetNormalReward);
        cellItemNormal.GoNotiRedDot.SetActive(CanGetNormalReward);
        gauge.Show(Data.Count, Data.MaxValue, isTween);
    }

    public void OnClickRewardNormal() => _ = TryGetNormalReward();

    /// <summary>
    /// Subclasses choose the claim call. The row's effect depends on the quest raising
    /// OnNormalRewardComplete, not on this task's end.
    /// </summary>
    public abstract GameTask TryGetNormalReward();

    public virtual void OnNormalRewardComplete()
    {
        cellItemNormal.SendOff(QuestSystem.GetReward(Data, isAd: false));
        // Redraws before the stamp is fired, so the cleared mark is already active when its
        // animator gets the trigger.
        UpdateView();
        goClearedNormal.Get<Animator>()!.Fire(StampState);
        OnReward?.Invoke();
    }
}
