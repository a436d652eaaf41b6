/*
 * Rebuilds the mission list when experience changes, when a new day begins, or when the owner
 * calls UpdateView. The two quest updates run before the list is read, so it is built from their
 * results.
 */
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>The missions that earn fox grade experience: all daily ones, then the open step of each achievement.</summary>
public sealed class FoxGrade_MissionView : Component
{
    CellList scroller = null!;
    SlotFoxGradeQuest slotTemplate = null!;

    protected override void Enabled()
    {
        Subscribe(PDManager.Data.FoxGrade.OnExpChanged, UpdateView);
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    public void UpdateView()
    {
        var quests = PDManager.Data.Quest;
        quests.UpdateOpenedQuest();
        QuestSystem.UpdateMission();
        List<QuestData> listData =
            [.. quests.GetQuestByCategory(eQuestCategory.FOX_GRADE_DAILY), .. quests.GetOpenedQuestGyCategory(eQuestCategory.FOX_GRADE_ACHIEVEMENT)];
        // Keeping the position spares the player a jump to the top when a claim changes the
        // experience and so triggers a refresh.
        scroller.Show(listData, slotTemplate, static (slot, quest) => slot.Init(quest), keepsPosition: true);
    }
}
