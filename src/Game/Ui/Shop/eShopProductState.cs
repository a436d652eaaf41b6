/*
 * States of a shop cell; headings count On or Complete.
 */
namespace Thornvale.Game.Ui.Shop;

public enum eShopProductState
{
    On = 0,
    Complete = 1,
    Off = 2,
}
