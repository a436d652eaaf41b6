using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Passes;

/// <summary>One mission of the season. Its reward count is experience for the pass.</summary>
public sealed class SlotSeasonPassQuest : Component
{
    Label txtDesc = null!;
    SceneObject goReceiveOn = null!, goReceiveOff = null!, goDailyMissionTag = null!, goSesasonMissionTag = null!, goClearedNormal = null!;
    SceneObject goRewardBadge = null!;
    CellItemView cellItemNormal = null!;
    MissionGauge gauge = null!;

    public QuestData Data { get; private set; } = null!;

    /// <summary>Called after the effect of a claim.</summary>
    public Action? OnReward { get; set; }

    public CellItemView CellItemNormal => cellItemNormal;
    public bool CanGetNormalReward => Data.CanGetNormalReward;

    RewardData Reward => new(Data.Spec!.normal_reward_id, Data.Spec.normal_reward_count);

    public void Init(QuestData quest)
    {
        UnsubscribeAll();
        Data = quest;
        UpdateView(false);
        Subscribe(quest.OnPropertyChanged, UpdateView);
        Subscribe(quest.OnNormalRewardComplete, OnNormalRewardComplete);
    }

    public void UpdateView() => UpdateView(true);

    public void UpdateView(bool isTween)
    {
        var row = Data.Spec!;
        goDailyMissionTag.SetActive(row.category == eQuestCategory.SEASON_PASS_DAILY);
        goSesasonMissionTag.SetActive(row.category == eQuestCategory.SEASON_PASS_SEASON);
        MissionConditionSystem.GetConditionDesc(txtDesc, row.type, row.value);
        goReceiveOn.SetActive(CanGetNormalReward);
        goReceiveOff.SetActive(!CanGetNormalReward);
        goRewardBadge.SetActive(CanGetNormalReward);

        bool hasReward = row.normal_reward_id != 0;
        goClearedNormal.SetActive(hasReward && Data.IsRewardNormalDone);
        cellItemNormal.Object.SetActive(hasReward);
        if (hasReward) cellItemNormal.InitCell(eItemCellViewType.QUEST_DAILY, Reward, _ => OnClickRewardNormal());
        cellItemNormal.SetPressable(CanGetNormalReward);
        gauge.Show(Data.Count, Data.MaxValue, isTween);
    }

    public void OnClickRewardNormal() => _ = TryGetNormalReward();

    public async GameTask TryGetNormalReward()
    {
        // The slot may be bound to another quest during the claim.
        var quest = Data;
        if (!quest.CanGetNormalReward) return;
        if (await QuestSystem.RewardQuestNormal(quest, false)) SeasonPassSystem.AddPoint((int)quest.Spec!.normal_reward_count);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.PASS_SEASON | eRedDotFlag.QUEST);
    }

    public void OnNormalRewardComplete()
    {
        UpdateView(true);
        cellItemNormal.SendOff(Reward);
        OnReward?.Invoke();
    }
}
