using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Ui.Newbie;

/// <summary>Shows the HUD's button while the newbie missions are open and not all taken.</summary>
public sealed class NewbieMissionButton : Component
{
    SceneObject goNewbieMission = null!;

    protected override void Enabled()
    {
        Subscribe(NewbieSpecialMissionSystem.OnQuestUpdate, UpdateView);
        UpdateView();
    }

    void UpdateView() => goNewbieMission.SetActive(NewbieSpecialMissionSystem.IsOpened && !NewbieSpecialMissionSystem.IsAllClear);
}
