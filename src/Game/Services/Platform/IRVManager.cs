using System.Net.NetworkInformation;
using Thornvale.Game.Net;

namespace Thornvale.Game.Services;

/// <summary>Whether the servers can be reached at all. One on this machine needs no network.</summary>
public static class IRVManager
{
    const int Offline = 0, Verified = 4;

    static IRVManager() => StaticState.ResetBy(static () => IsOnline = AskMachine);

    /// <summary>Set by tests.</summary>
    public static Func<bool> IsOnline { get; set; } = AskMachine;

    public static int CurrentNetStatus => IsOnline() ? Verified : Offline;

    public static bool IsNetworkOnline => CurrentNetStatus == Verified;

    public static bool IsNetworkErrorOrOffline => CurrentNetStatus == Offline;

    static bool AskMachine() => ServerAddress.Current.IsLoopback || NetworkInterface.GetIsNetworkAvailable();
}
