namespace Thornvale.GameData.Rows;

public sealed partial class SpecMartialArtsShopSeason
{
    public int id;
    public int item_id;
    public int item_count;
    public int cost;
}
