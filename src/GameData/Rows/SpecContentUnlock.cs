/*
 * Names the condition that unlocks a content, as a type and its value.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecContentUnlock : SpecRow
{
    public eContentUnlockKey key;
    public eContentUnlockType type;
    public int value;
}
