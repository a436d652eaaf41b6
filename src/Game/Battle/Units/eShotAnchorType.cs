/*
 * Numbers the shot anchor modes explicitly, with OFF as default value.
 */
namespace Thornvale.Game.Battle.Units;

public enum eShotAnchorType
{
    OFF = 0,
    SMOOTH = 1,
    IMEDIATE = 2,
}
