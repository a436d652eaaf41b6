/*
 * Adds two state marks to the quest cell, claims its reward on request and announces a finished
 * claim to other listeners by raising OnQuestUpdate.
 */
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Game.Ui.Newbie;

/// <summary>A mission of one of the first seven days; locked until its day has come.</summary>
public sealed class CellNewbieMission : CellSingleRewardQuest
{
    SceneObject goNotYet = null!, goUnderWay = null!;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        goNotYet.SetActive(Data.IsLocked);
        // On only between unlocking and completion: not locked, nothing to claim and not yet
        // claimed.
        goUnderWay.SetActive(!Data.IsLocked && !CanGetNormalReward && !Data.IsRewardNormalDone);
    }

    public override async GameTask TryGetNormalReward()
    {
        if (CanGetNormalReward) await QuestSystem.RewardQuestNormal(Data, false);
    }

    public override void OnNormalRewardComplete()
    {
        base.OnNormalRewardComplete();
        NewbieSpecialMissionSystem.OnQuestUpdate.Raise();
    }
}
