using Grpc.Core;
using Grpc.Net.Client;

namespace Thornvale.Game.Net;

/// <summary>The player's identity, shared by the clients of all services.</summary>
public static class GrpcMetadata
{
    const string USER_LOGIN_DATA = "user_login_data_tech.dat", Folder = "tech_grpc_local_data";

    static CommonRequestParam? param;

    static GrpcMetadata() => StaticState.ResetBy(Reset);

    /// <summary>Opens a channel. Tests replace it.</summary>
    public static Func<string, int, ChannelCredentials, ChannelBase> Dial { get; set; } = DialServer;

    /// <summary>Identifies this run of the game. When two runs share an account, the later login wins.</summary>
    internal static string RunId { get; private set; } = Utils.GenerateGUID();

    /// <summary>Sent with every request. Null until a client is initialised.</summary>
    internal static CommonRequestParam? CommonRequestParam => param;

    static QuillfenLocalData Files => new(InstallationKey.Get(), Folder);

    /// <summary>Loads the stored login, or creates an empty one.</summary>
    internal static void Load(int bundleVersion, Store store)
    {
        // A damaged file is discarded: the guest id is also stored elsewhere, so the player can still log in.
        param ??= Files.LoadOrDiscard<CommonRequestParam>(USER_LOGIN_DATA);
        param ??= new CommonRequestParam { Uid = 0, DeviceId = Application.DeviceId, Store = store };
        param.Version = bundleVersion;
    }

    internal static void Save() => Files.Save(param, USER_LOGIN_DATA);

    /// <summary>Makes the next <see cref="Load"/> read the file again.</summary>
    internal static void Forget() => param = null;

    internal static void DeleteFile() => Files.Delete(USER_LOGIN_DATA);

    static GrpcChannel DialServer(string ip, int port, ChannelCredentials credentials)
    {
        string scheme = credentials == ChannelCredentials.Insecure ? "http" : "https";
        return GrpcChannel.ForAddress($"{scheme}://{ip}:{port}", new GrpcChannelOptions { Credentials = credentials, MaxReceiveMessageSize = null });
    }

    static void Reset()
    {
        Dial = DialServer;
        RunId = Utils.GenerateGUID();
        param = null;
    }
}
