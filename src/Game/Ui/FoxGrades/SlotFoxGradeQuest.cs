using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>A daily or an achievement mission of the fox grade.</summary>
public sealed class SlotFoxGradeQuest : CellSingleRewardQuest
{
    SceneObject goReceiveOff = null!, goDailyMissionTag = null!, goSesasonMissionTag = null!;

    public override void UpdateView(bool isTween)
    {
        base.UpdateView(isTween);
        goReceiveOff.SetActive(!CanGetNormalReward && !Data.IsRewardNormalDone);
        goDailyMissionTag.SetActive(Data.Spec!.category == eQuestCategory.FOX_GRADE_DAILY);
        goSesasonMissionTag.SetActive(Data.Spec.category == eQuestCategory.FOX_GRADE_ACHIEVEMENT);
    }

    public override async GameTask TryGetNormalReward()
    {
        if (CanGetNormalReward) await FoxGradeSystem.ClaimMission(Data);
    }
}
