using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>Where the game's servers are.</summary>
public static class ServerAddress
{
    static ServerAddress() => StaticState.ResetBy(static () => Current = OnThisMachine);

    static Uri OnThisMachine => new("http://127.0.0.1:50051");

    /// <summary>To be set before the game starts.</summary>
    public static Uri Current { get; set; } = OnThisMachine;

    /// <summary>Opens the line to them. In plain text only on this machine.</summary>
    public static void Open()
    {
        bool isPlain = Current.IsLoopback && Current.Scheme == Uri.UriSchemeHttp;
        GrpcManager.Instance.Initialize(Current.Host, Current.Port, isPlain ? ChannelCredentials.Insecure : ChannelCredentials.SecureSsl,
            Utils.GetGameVersion(), Store.GooglePlay);
    }
}
