using Thornvale.Game.Battle.Core;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Ui.Newbie;

/// <summary>A milestone on the bar of the newbie missions.</summary>
public sealed class CellNewbieProgress : Component
{
    const int IconsOfCurrency = 5;

    Label txtTitle = null!, txtRewardAmount = null!;
    Image imgReward = null!;
    SceneObject goCanClear = null!, goClearedNormal = null!, goBgNormal = null!, goBgCostume = null!;
    QuestData _bindedQuest = null!;

    SpecItem Reward => SpecCall.GetItemById(_bindedQuest.Spec!.normal_reward_id)!;

    public void Init(QuestData quest)
    {
        UnsubscribeAll();
        _bindedQuest = quest;
        UpdateView();
        Subscribe(quest.OnPropertyChanged, UpdateView);
        Subscribe(quest.OnNormalRewardComplete, OnNormalRewardComplete);
    }

    public void UpdateView()
    {
        var row = _bindedQuest.Spec!;
        bool isCostumeTicket = row.normal_reward_id == (int)eCurrencyType.COSTUME_SUMMON_TICKET;
        txtTitle.Write(row.value);
        goCanClear.SetActive(_bindedQuest.IsRewardable);
        goClearedNormal.SetActive(_bindedQuest.IsRewardNormalDone);
        goBgNormal.SetActive(!isCostumeTicket);
        goBgCostume.SetActive(isCostumeTicket);
        imgReward.Picture = ResourceManager.GetItemIcon(row.normal_reward_id);
        txtRewardAmount.Text = Utils.GetAmountTextForDisplay(Reward, row.normal_reward_count);
        Get<Button>()!.IsEnabled = _bindedQuest.CanGetNormalReward;
    }

    public void OnClickRewardNormal() => _ = TryGetNormalReward();

    public async GameTask TryGetNormalReward()
    {
        if (!_bindedQuest.CanGetNormalReward) return;

        await QuestSystem.RewardQuestNormal(_bindedQuest, isApplyFoxGradeEffect: false);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.QUEST);
    }

    public void OnNormalRewardComplete()
    {
        Utils.CreateDroppedItemForUI(Reward, imgReward.Object.WorldPosition, Reward.main_type == eItemMainType.CURRENCY ? IconsOfCurrency : 1);
        MissionConditionSystem.UpdateMission();
        UpdateView();
        NewbieSpecialMissionSystem.OnQuestUpdate.Raise();
    }
}
