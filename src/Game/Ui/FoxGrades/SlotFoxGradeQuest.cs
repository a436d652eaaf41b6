using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>A daily or an achievement mission of the fox grade.</summary>
public sealed class SlotFoxGradeQuest : CellTaggedQuest
{
    public override async GameTask TryGetNormalReward()
    {
        if (CanGetNormalReward) await FoxGradeSystem.ClaimMission(Data);
    }
}
