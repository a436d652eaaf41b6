namespace Thornvale.Game.Systems.Shop;

/// <summary>The store. Nothing is sold yet.</summary>
public sealed partial class IAPManager
{
    /// <summary>What a product changes for good.</summary>
    public static void PackageBuyProcessing(string productId) { }

    /// <summary>What the arrival of a product sets going.</summary>
    public static void PackageReceiveProcessing(string productId) { }
}
