/*
 * Gives item id 80002 a name for use in code.
 */
namespace Thornvale.Game.Systems.Items;

public enum eRandomBoxItemId
{
    SS3_WEAPON = 80002,
}
