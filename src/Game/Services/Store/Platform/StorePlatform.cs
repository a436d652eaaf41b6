namespace Thornvale.Game.Services.Store;

/// <summary>The store services of the machine that the game runs on. Tests replace them.</summary>
public static class StorePlatform
{
    static StorePlatform()
    {
        Reset();
        StaticState.ResetBy(Reset);
    }

    public static bool IsIos { get; set; }

    public static IStoreBilling Billing { get; set; } = null!;

    public static Func<IOneStoreClient> CreateOneStoreClient { get; set; } = null!;

    /// <summary>The client that the game installs. Null leaves the choice to content/settings/Store.json.</summary>
    public static QuillfenIap.EnumStoreType? ClientOverride { get; set; }

    public static AbstractQuillfenIap CreateClient() =>
        (ClientOverride ?? Settings.Load<StoreSettings>("Store")?.Client) == QuillfenIap.EnumStoreType.ONESTORE
            ? new QuillfenIapOneStore() : new QuillfenIapGeneral();

    static void Reset() =>
        (IsIos, Billing, CreateOneStoreClient, ClientOverride) = (false, new DesktopBilling(), static () => new DesktopOneStoreClient(), null);

    sealed record StoreSettings(QuillfenIap.EnumStoreType Client);
}
