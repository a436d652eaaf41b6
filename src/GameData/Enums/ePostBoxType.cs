/*
 * Tells two kinds of post box reward apart; neither stands for "none".
 */
namespace Thornvale.GameData.Enums;

public enum ePostBoxType
{
    FREE_COIN_PURCHACE_REWARD = 0,
    PURCHASE_REWARD = 1,
}
