/*
 * Binds one milestone quest to its picture, amount and state marks, and claims the reward when
 * clicked. Init draws the cell and subscribes to the quest, so later changes redraw it. A claim
 * comes back through OnNormalRewardComplete, which starts the reward's flight and raises
 * OnQuestUpdate for other listeners.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Newbie;

/// <summary>A milestone on the bar of the newbie missions.</summary>
public sealed class CellNewbieProgress : Component
{
    Label txtTitle = null!, txtRewardAmount = null!;
    Image imgReward = null!;
    SceneObject goCanClear = null!, goClearedNormal = null!, goBgNormal = null!, goBgCostume = null!;
    QuestData _bindedQuest = null!;

    SpecItem Reward => SpecCall.GetItemById(_bindedQuest.Spec!.normal_reward_id)!;

    public void Init(QuestData quest)
    {
        // The popup calls Init again on each refresh; without this, handlers would pile up and the
        // cell would still react to a former quest.
        UnsubscribeAll();
        _bindedQuest = quest;
        UpdateView();
        Subscribe(quest.OnPropertyChanged, UpdateView);
        Subscribe(quest.OnNormalRewardComplete, OnNormalRewardComplete);
    }

    public void UpdateView()
    {
        var row = _bindedQuest.Spec!;
        // Chooses between the two backgrounds, of which exactly one is on.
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
        if (_bindedQuest.CanGetNormalReward) await QuestSystem.RewardQuestNormal(_bindedQuest, false);
    }

    public void OnNormalRewardComplete()
    {
        RewardFlight.Start(Reward, imgReward.Object.WorldPosition);
        UpdateView();
        NewbieSpecialMissionSystem.OnQuestUpdate.Raise();
    }
}
