/*
 * Sets the purchase period of a SpecShop row; the default is DAILY.
 */
namespace Thornvale.GameData.Enums;

public enum ePurchasePeriodType
{
    NONE = -1,
    DAILY = 0,
    WEEKLY = 1,
    MONTHLY = 2,
    TIME_DEAL = 3,
}
