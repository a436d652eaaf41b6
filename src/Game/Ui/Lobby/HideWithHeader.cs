namespace Thornvale.Game.Ui.Lobby;

/// <summary>Fades its element out while a boss's entrance hides the top bar, unless the menu is open.</summary>
public sealed class HideWithHeader : Component
{
    const float AlphaPerSecond = 5;

    protected override void LateUpdate()
    {
        bool isSeen = LobbyUI.IsMenuOpen || LobbyUI.TopInfo is { Object.IsActive: true };
        var group = Object.GetOrAdd<Group>();
        group.Alpha = Math.Clamp(group.Alpha + (isSeen ? 1 : -1) * AlphaPerSecond * Time.RealDelta, 0, 1);
        group.TakesTouches = group.Alpha > 0;
    }
}
