namespace Thornvale.Game.Systems.Shop;

/// <summary>Which offers the shop makes to the player. It makes none yet.</summary>
public static partial class ProductUnlockSystem
{
    /// <summary>The player has earned this key.</summary>
    public static Callbacks<eProductUnlockKey> OnKeyPropertyChanged { get; } = new();

    public static void Init() { }

    public static void Clear() { }

    /// <summary>Opens the offer of this key if its condition holds.</summary>
    /// <param name="force">Without asking the condition.</param>
    public static void CheckKey(eProductUnlockKey unlockKey, bool force) { }
}
