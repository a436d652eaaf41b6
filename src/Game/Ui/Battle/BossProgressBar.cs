namespace Thornvale.Game.Ui.Battle;

/// <summary>The bar of the boss. It isn't on the screen yet.</summary>
public sealed partial class BossProgressBar : HPBar
{
    public void SetThumbnail(eBossThumbnailType type, string name) { }

    /// <param name="tween">Slides away instead of vanishing.</param>
    public void MoveToClosePos(bool tween) { }
}
