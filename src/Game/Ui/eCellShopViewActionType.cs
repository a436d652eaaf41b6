/*
 * Distinguishes two shop cell actions, a purchase and an information link.
 */
namespace Thornvale.Game.Ui;

public enum eCellShopViewActionType
{
    Purchase = 0,
    InfoLink = 1,
}
