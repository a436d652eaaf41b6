/*
 * Shows the product's purchase limit minus its recorded purchases, when enabled and after each
 * purchase update. Initialize keeps the first row it finds, so targetProduct must be set before it
 * and a later change leaves the limit as it was.
 */
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Shop;

/// <summary>Shows how many purchases of one product are left.</summary>
public sealed class ShopLeftPurchaseCounter : Component
{
    Label txtLeftAmount = null!;
    SpecShop? _bindSpec;

    public eProductID targetProduct { get; set; }

    public void Initialize() => _bindSpec ??= targetProduct.ShopRow();

    public void UpdateView() =>
        txtLeftAmount.TextLocalize("Shop_LeftAmountCounter_Desc", _bindSpec!.puchase_count - PDManager.Data.Purchase.GetRecordCount(targetProduct));

    protected override void Enabled()
    {
        Initialize();
        UpdateView();
        Subscribe(PDManager.Data.Purchase.OnUpdatePurchase, UpdateView);
    }
}
