namespace Thornvale.Game.Services;

/// <summary>Reports milestones and revenue to the attribution service. It starts on phones only; elsewhere every call is silent.</summary>
public sealed class AttributionManager : GameObjectSingleton<AttributionManager>
{
    bool _isSdkStarted;

    static IAttributionService? StartedService => Inst is { _isSdkStarted: true } ? PlatformServices.Attribution : null;

    static PlatformSettings Setting => PlatformSettings.Current;

    /// <param name="key">Such as "ads_watch_1", in any case. A key without a token in the settings is ignored.</param>
    public static void TrackEvent(string? key)
    {
        if (StartedService is not { } service || string.IsNullOrEmpty(key)) return;
        if (Setting.AttributionEvents.Find(item => key.Equals(item.Key, StringComparison.OrdinalIgnoreCase)) is { } entry) service.TrackEvent(entry.Value);
    }

    public static void TrackRevenueEvent(double localizedPrice, string isoCurrencyCode, string transactionID)
    {
        if (StartedService is { } service && Setting.Attribution.Revenue is { Length: > 0 } token)
            service.TrackRevenue(token, localizedPrice, isoCurrencyCode, transactionID);
    }

    public void Initialize()
    {
        if (_isSdkStarted || !Application.IsMobilePlatform) return;
        PlatformServices.Attribution.AddSessionParameter("user_id", Application.DeviceId);
        PlatformServices.Attribution.Start(Setting.Attribution);
        _isSdkStarted = true;
    }

    protected override void Start() => Initialize();
}
