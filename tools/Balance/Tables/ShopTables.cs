namespace Thornvale.Balance.Tables;

public static class ShopTables
{
    public static IEnumerable<SpecItem> Packages() => [];
}
