namespace Thornvale.Game.Ui.Shop;

/// <summary>A heading on a shop page, shown only while it has something under it.</summary>
public sealed class ShopTitle : Component
{
    public enum eShopTitleType
    {
        /// <summary>Covers the cells that follow it in the template, up to the next heading.</summary>
        ProductTitle = 0,

        /// <summary>Stands last and covers the cells beside it, which move behind it when they are sold out.</summary>
        CompleteTitle = 1,
    }

    /// <summary>Product cells and special cells alike.</summary>
    readonly List<ShopCell> listProduct = [];

    public eShopTitleType Type { get; set; }

    public void CollectCells()
    {
        var siblings = Object.Parent!.Children;
        listProduct.AddRange(Type == eShopTitleType.CompleteTitle
            ? siblings.Select(static sibling => sibling.Get<ShopCell>()).OfType<ShopCell>()
            : siblings.Skip(Object.SiblingIndex + 1).TakeWhile(static sibling => sibling.Get<ShopTitle>() is null)
                .SelectMany(static sibling => sibling.GetAllBelow<ShopCell>(includeInactive: true)));
    }

    public void UpdateView() => Object.SetActive(Type == eShopTitleType.CompleteTitle
        ? listProduct.Exists(static cell => cell.State == eShopProductState.Complete)
        : listProduct.Exists(static cell => cell.State == eShopProductState.On && cell.Object.IsActiveSelf));
}
