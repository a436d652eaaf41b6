namespace Thornvale.Game.App;

/// <summary>Advertisements that pay the player for watching. There are none yet.</summary>
public static partial class AdNetworkManager
{
    /// <param name="isJoinUser">He has just come, so he can't have bought his way out of them.</param>
    public static void AdNetworkInit(bool isJoinUser = false) { }

    /// <param name="at">The place that offers it.</param>
    /// <param name="closeHandler">Told whether it was watched to its end.</param>
    public static void ShowRewardAVIAd(string at, Action<bool>? closeHandler = null) { }
}
