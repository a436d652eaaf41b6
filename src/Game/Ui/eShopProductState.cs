/*
 * Numbers three shop product states; On is the default, being 0.
 */
namespace Thornvale.Game.Ui;

public enum eShopProductState
{
    On = 0,
    Complete = 1,
    Off = 2,
}
