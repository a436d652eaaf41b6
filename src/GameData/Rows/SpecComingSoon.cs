namespace Thornvale.GameData.Rows;

/// <summary>A content that the game can't show yet.</summary>
public sealed partial class SpecComingSoon : SpecRow
{
    public eContentUnlockKey key;
}
