using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Shows a product's icon in the image on the same object, or a costume deal's costume on its figure.</summary>
public sealed class ProductPicture : Component
{
    public eProductID Product { get; set; }

    /// <summary>An image shows the portrait of the deal's costume instead of its package.</summary>
    public bool IsPortrait { get; set; }

    protected override void Enabled()
    {
        if (Product == eProductID.NONE) return;
        Get<FigureView>()?.Dress(CostumeDeal.Of(Product)!.CostumeItemId);
        Get<Image>()?.Picture = ResourceManager.GetItemIcon(IsPortrait ? CostumeDeal.Of(Product)!.CostumeItemId : Product.ShopRow().item_id);
    }
}
