namespace Thornvale.Game.Analytics;

/// <summary>Tells the shop window that brought the player what he did. Nobody listens yet.</summary>
public static partial class AdjustManager
{
    public static void AdjustEvent(string key) { }
}
