namespace Thornvale.Game.Common;

/// <summary>
/// Tells advertisers which of their players reached a milestone. Only phones have that service, so here all stays silent.
/// </summary>
public static class AttributionManager
{
    /// <param name="key">Like "ads_watch_1".</param>
    public static void TrackEvent(string key) { }

    public static void TrackRevenueEvent(double localizedPrice, string isoCurrencyCode, string transactionID) { }
}
