namespace Thornvale.GameData.Rows;

public sealed partial class SpecContentUnlock
{
    public int id;
    public eContentUnlockKey key;
    public eContentUnlockType type;
    public int value;
}
