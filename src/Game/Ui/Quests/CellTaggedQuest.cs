namespace Thornvale.Game.Ui.Quests;

/// <summary>A mission row with a tag that tells the daily missions from those that last longer.</summary>
public abstract class CellTaggedQuest : CellSingleRewardQuest
{
    SceneObject goReceiveOff = null!, goDailyMissionTag = null!, goSesasonMissionTag = null!;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        bool isDaily = Data.Spec!.category is eQuestCategory.FOX_GRADE_DAILY or eQuestCategory.SEASON_PASS_DAILY;
        goDailyMissionTag.SetActive(isDaily);
        goSesasonMissionTag.SetActive(!isDaily);
        goReceiveOff.SetActive(!CanGetNormalReward && !Data.IsRewardNormalDone);
    }
}
