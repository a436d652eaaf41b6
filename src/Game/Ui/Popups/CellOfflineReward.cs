/*
 * Fills a reward cell with an item's icon, a frame picked by rarity and a count. The overload for
 * a reward formats its amount and passes it on.
 */
namespace Thornvale.Game.Ui.Popups;

/// <summary>One item of the offline reward.</summary>
public sealed class CellOfflineReward : Component
{
    Image imgItemIcon = null!, imgFrame = null!;
    Label txtItemCount = null!;

    public void Init(RewardData reward) => Init(reward.Spec, Utils.GetAmountTextForDisplay(reward.Spec, reward.Amount));

    /// <summary>
    /// The count is shown as given, so callers must format it.
    /// </summary>
    public void Init(SpecItem item, string count)
    {
        imgItemIcon.Picture = ResourceManager.GetItemIcon(item.id, isGetThumbnailIfCan: true);
        imgFrame.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_SQAURE).GetSprite(item.rarity);
        txtItemCount.Text = count;
    }
}
