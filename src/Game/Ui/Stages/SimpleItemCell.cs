/*
 * Draws one drop as an icon, a rarity frame and an amount. For null, Show only hides the root and
 * returns, so the old pictures stay in place unseen until the next drop replaces them.
 */
namespace Thornvale.Game.Ui.Stages;

/// <summary>One of a stage's drops.</summary>
public sealed class SimpleItemCell : Component
{
    SceneObject goRoot = null!;
    Image imgItem = null!, imgRarity = null!;
    Label txtAmount = null!;

    /// <param name="drop">Null hides the cell.</param>
    public void Show(SpecDrop? drop)
    {
        goRoot.SetActive(drop is not null);
        if (drop is null) return;

        var item = SpecCall.GetItemById(drop.item_id)!;
        imgItem.Picture = ResourceManager.GetItemIcon(item.id);
        imgRarity.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_SQAURE).GetSprite(item.rarity);
        txtAmount.Text = Utils.GetAmountTextForDisplay(item, drop.item_count);
    }
}
