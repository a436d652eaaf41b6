namespace Thornvale.Balance.Tables;

static class Gifts
{
    public static IEnumerable<(int Group, int Item, long Count, double Share)> Boxes() => [];
}
