using System.Net.NetworkInformation;
using Thornvale.Game.Net;

namespace Thornvale.Game.Services;

/// <summary>Tells whether the servers can be reached at all. One on this machine needs no network.</summary>
public sealed class IRVManager : GameObjectSingleton<IRVManager>
{
    static IRVManager() => StaticState.ResetBy(static () => (IsOnline, Verifier) = (AskMachine, DesktopVerifier()));

    /// <summary>Set by tests.</summary>
    public static Func<bool> IsOnline { get; set; } = AskMachine;

    public static ReachabilityVerifier Verifier { get; set; } = DesktopVerifier();

    public static int CurrentNetStatus => (int)Verifier.Status;

    public static bool IsNetworkOnline => Verifier.Status == NetStatus.Verified;

    /// <summary>False also while the verification is pending.</summary>
    public static bool IsNetworkErrorOrOffline => Verifier.Status is NetStatus.Offline or NetStatus.Error or NetStatus.Mismatch;

    /// <summary>Probes now instead of at the next read of the status.</summary>
    public void CheckCurrentNetStatus() => Verifier.Probe();

    public void NetStatusChanged(NetStatus newStatus) => Log.Info($"Network status: {newStatus}.");

    protected override void Start() => Subscribe(Verifier.StatusChanged, NetStatusChanged);

    static ReachabilityVerifier DesktopVerifier() => new(static () => IsOnline() ? NetStatus.Verified : NetStatus.Offline);

    static bool AskMachine() => ServerAddress.Current.IsLoopback || NetworkInterface.GetIsNetworkAvailable();
}
