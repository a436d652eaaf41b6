/*
 * Gives a random box's item id a name for use in code.
 */
namespace Thornvale.Game.Systems;

public enum eRandomBoxItemId
{
    SS3_WEAPON = 80002,
}
