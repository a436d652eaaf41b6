namespace Thornvale.Game.Services;

/// <summary>Mismatch means that something else answered, such as the login page of a public network.</summary>
public enum NetStatus { Offline = 0, PendingVerification = 1, Error = 2, Mismatch = 3, Verified = 4 }

/// <summary>Probes the network whenever its status is read, and reports each change.</summary>
public sealed class ReachabilityVerifier(Func<NetStatus> probe)
{
    NetStatus last = NetStatus.PendingVerification;

    public Callbacks<NetStatus> StatusChanged { get; } = new();

    public NetStatus Status => Probe();

    public NetStatus Probe()
    {
        var status = probe();
        if (status != last) StatusChanged.Raise(last = status);
        return status;
    }
}
