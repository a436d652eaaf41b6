namespace Thornvale.Game.Ui.Popups;

/// <summary>What the hero earned while the player was away. It has no look yet.</summary>
public sealed partial class PopupOfflineReward : PopupBase
{
    public void SetRewardInfo(long minutes, eGameTheme theme) { }
}
