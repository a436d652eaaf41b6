/*
 * Ties one row of the quest popup to one quest and keeps it current. Init drops the old
 * subscriptions, stores the quest, runs Bind and draws the row without animation; later property
 * changes redraw it with animation. Subclasses extend Bind and UpdateView and supply the way the
 * reward is claimed.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Quests;

/// <summary>Base class of the quest popup's rows. It follows one quest from <see cref="Init"/> until it is disabled.</summary>
public abstract class CellQuestBase : Component
{
    protected Label txtDesc = null!;
    protected CellItemView cellItemNormal = null!;
    protected SceneObject goButtonGuide = null!, goButtonClaim = null!, goConditionClear = null!;
    MissionGauge gauge = null!;

    public QuestData Data { get; private set; } = null!;

    [PublicAPI]
    public CellItemView CellItemNormal => cellItemNormal;

    public bool CanGetNormalReward => Data.CanGetNormalReward;

    protected PopupQuest? Popup { get; private set; }

    public void Init(PopupQuest parent, QuestData quest)
    {
        // Must come before Data changes, or a row given another quest would still redraw on events
        // of the previous one.
        UnsubscribeAll();
        (Popup, Data) = (parent, quest);
        MissionConditionSystem.GetConditionDesc(txtDesc, quest.Spec!.type, quest.Spec.value);
        Bind();
        UpdateView(false);
    }

    public void UpdateView() => UpdateView(true);

    public virtual void UpdateView(bool isTween)
    {
        // The guide button shows only while the quest is neither rewardable nor cleared.
        goButtonGuide.SetActive(!Data.IsRewardable && !Data.IsClearQuest);
        goButtonClaim.SetActive(CanGetNormalReward);
        goConditionClear.SetActive(Data.IsClearQuest);
        gauge.Show(Data.Count, Data.MaxValue, isTween);
    }

    public void OnClickGuide() => QuestSystem.MoveGuide(Data);

    public void OnClickRewardNormal() => _ = TryGetNormalReward();

    public abstract GameTask TryGetNormalReward();

    /// <summary>
    /// Runs after Data is set, since it subscribes to that quest. Overrides call the base first to
    /// keep the redraw.
    /// </summary>
    protected virtual void Bind() => Subscribe(Data.OnPropertyChanged, UpdateView);

    /// <summary>Hides the cell if the quest has no such reward.</summary>
    protected void ShowReward(CellItemView cell, bool isAd, eItemCellViewType look, Action<IItemData>? press = null)
    {
        bool hasReward = (isAd ? Data.Spec!.ad_reward_id : Data.Spec!.normal_reward_id) != 0;
        cell.Object.SetActive(hasReward);
        if (hasReward) cell.InitCell(look, QuestSystem.GetReward(Data, isAd), press);
    }
}
