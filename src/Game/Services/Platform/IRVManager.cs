using System.Net.NetworkInformation;
using JetBrains.Annotations;
using Thornvale.Game.Net;

namespace Thornvale.Game.Services;

/// <summary>Tells whether the servers can be reached at all. One on this machine needs no network.</summary>
public sealed class IRVManager : GameObjectSingleton<IRVManager>
{
    static ReachabilityVerifier verifier = DesktopVerifier();

    static IRVManager() => StaticState.ResetBy(static () => (IsOnline, verifier) = (AskMachine, DesktopVerifier()));

    /// <summary>Set by tests.</summary>
    public static Func<bool> IsOnline { get; set; } = AskMachine;

    [PublicAPI]
    public static int CurrentNetStatus => (int)verifier.Status;

    [PublicAPI]
    public static bool IsNetworkOnline => verifier.Status == NetStatus.Verified;

    /// <summary>False also while the verification is pending.</summary>
    public static bool IsNetworkErrorOrOffline => verifier.Status is NetStatus.Offline or NetStatus.Error or NetStatus.Mismatch;

    /// <summary>Probes now instead of at the next read of the status.</summary>
    [PublicAPI]
    public void CheckCurrentNetStatus() => verifier.Probe();

    public void NetStatusChanged(NetStatus newStatus) => Log.Info($"Network status: {newStatus}.");

    protected override void Start() => Subscribe(verifier.StatusChanged, NetStatusChanged);

    static ReachabilityVerifier DesktopVerifier() => new(static () => IsOnline() ? NetStatus.Verified : NetStatus.Offline);

    static bool AskMachine() => ServerAddress.Current.IsLoopback || NetworkInterface.GetIsNetworkAvailable();
}
