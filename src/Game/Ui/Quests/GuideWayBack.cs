using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Quests;

/// <summary>A page covers the guide's bar. When the mission is done there, this points at the button that closes the page.</summary>
public sealed class GuideWayBack : Component
{
    SceneObject goArrow = null!;

    public eTabMenuType Tab { get; set; } = eTabMenuType.NONE;

    protected override void LateUpdate() => goArrow.SetActive(
        LobbyUI.BottomTab?.SelectedTab == Tab && GuideMissionSystem.IsRewardWaiting && GuideMissionSystem.IsAmongTheFirst);
}
