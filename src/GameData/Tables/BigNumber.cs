namespace Thornvale.GameData.Tables;

/// <summary>Amounts beyond whole numbers stand in the tables as digits and a count of tens.</summary>
static class BigNumber
{
    public static double Of(long digits, long tens)
    {
        double number = digits;
        for (; tens > 0; tens--)
            number *= 10;
        return number;
    }
}
