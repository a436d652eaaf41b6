namespace Thornvale.GameData.Tables;

/// <summary>The tables store amounts beyond 64 bits as a mantissa and a decimal exponent.</summary>
static class BigNumber
{
    public static double Of(long mantissa, long exponent)
    {
        double number = mantissa;
        for (; exponent > 0; exponent--)
            number *= 10;
        return number;
    }
}
