namespace Thornvale.Game.Ui.Lobby;

/// <summary>Stands above the bottom tabs, and moves down to the edge of the view in battles without them.</summary>
public sealed class FollowTabBar : Component
{
    Vector3 home;

    protected override void Created() => home = Object.Position;

    protected override void Enabled() => Stand();

    protected override void Update() => Stand();

    void Stand() => Object.Position = LobbyUI.HasTabs ? home : home - new Vector3(0, LobbyUI.BottomTab!.Height, 0);
}
