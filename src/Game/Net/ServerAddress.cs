using Grpc.Core;

namespace Thornvale.Game.Net;

/// <summary>The addresses of the game's servers.</summary>
public static class ServerAddress
{
    static ServerAddress() => StaticState.ResetBy(static () => Current = OnThisMachine);

    static Uri OnThisMachine => new("http://127.0.0.1:50051");

    /// <summary>To be set before the game starts.</summary>
    public static Uri Current { get; set; } = OnThisMachine;

    /// <summary>The chat endpoint from the server's configuration. Null if it has none.</summary>
    public static Uri? Chat => int.TryParse(GrpcManager.Instance.ConfigParams.GetValueOrDefault("chat_port"), out int port)
        ? new UriBuilder(IsPlain ? Uri.UriSchemeHttp : Uri.UriSchemeHttps, Current.Host, port).Uri
        : null;

    /// <summary>No other computer reaches this server.</summary>
    public static bool IsLocal => Current.IsLoopback;

    /// <summary>Plain text is used on this machine only.</summary>
    static bool IsPlain => IsLocal && Current.Scheme == Uri.UriSchemeHttp;

    static ChannelCredentials Credentials => IsPlain ? ChannelCredentials.Insecure : ChannelCredentials.SecureSsl;

    public static void Open() => GrpcManager.Instance.Initialize(Current.Host, Current.Port, Credentials, Utils.GetGameVersion(), Store.GooglePlay);

    public static void OpenGuildService() =>
        GuildGrpcManager.Instance.Initialize(Current.Host, Current.Port, Credentials, Utils.GetGameVersion(), Store.GooglePlay);
}
