namespace Thornvale.Game.Common;

public static class Facade
{
    /// <summary>Tints a price that the player can't pay.</summary>
    public static readonly Color COLOR_CURRENCY_LACK = Color.Parse("#FB6969");

    /// <summary>The cap on damage values.</summary>
    public const double DOUBLE_MAX = 1e300;

    public static bool IsDoubleMax(double val) => val > DOUBLE_MAX;
}
