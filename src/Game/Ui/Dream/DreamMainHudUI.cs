using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The side buttons of the dream.</summary>
public sealed class DreamMainHudUI : SideMenuUI
{
    public void OnClickWakeUp() => LobbyUI.OnClickGoToNormalStage();
}
