/*
 * Separates a shop cell's purchase action from its information link.
 */
namespace Thornvale.Game.Ui.Shop;

public enum eCellShopViewActionType
{
    Purchase = 0,
    InfoLink = 1,
}
