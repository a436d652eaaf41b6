namespace Thornvale.Game.Analytics;

/// <summary>Reports milestones to the attribution service.</summary>
public static class AdjustManager
{
    public static void AdjustEvent(string key) => AttributionManager.TrackEvent(key);
}
