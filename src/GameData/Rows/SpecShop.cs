/*
 * Describes a shop offer with its prices, purchase period and count, and unlock condition.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecShop : SpecRow
{
    public int item_id;
    public int fox_grade_exp;
    public int price_item_id;
    public int free_coin_price;
    public float price;
    public int sale_percent;
    public eProductUnlockKey condition_type;
    public ePurchasePeriodType period_type;
    public long time_deal_sec;
    public int puchase_count;
    public string? product_id;

    /// <summary>
    /// Parsed anew at each read; product_id must match an eProductID name, case included, and a
    /// null or unknown name throws.
    /// </summary>
    public eProductID producId => Enum.Parse<eProductID>(product_id!);
}
