using Grpc.Core;
using Grpc.Net.Client;

namespace Thornvale.Game.Net;

/// <summary>What the lines to all servers share: who the player is.</summary>
public static class GrpcMetadata
{
    const string USER_LOGIN_DATA = "user_login_data_tech.dat", Folder = "tech_grpc_local_data";

    static CommonRequestParam? param;

    static GrpcMetadata() => StaticState.ResetBy(Reset);

    /// <summary>Opens the line to a server; set by tests.</summary>
    public static Func<string, int, ChannelCredentials, ChannelBase> Dial { get; set; } = DialServer;

    /// <summary>Tells this run of the game from others that open the same account. The last one to log in has it.</summary>
    internal static string RunId { get; private set; } = Utils.GenerateGUID();

    /// <summary>Goes with every request; none until a line has been opened.</summary>
    internal static CommonRequestParam? CommonRequestParam => param;

    static QuillfenLocalData Files => new(InstallationKey.Get(), Folder);

    /// <summary>Takes what the device remembers of the account, or begins without one.</summary>
    internal static void Load(int bundleVersion, Store store)
    {
        // Without the file he can still log in as the guest he was: that start must not fail for good.
        param ??= Files.LoadOrDiscard<CommonRequestParam>(USER_LOGIN_DATA);
        param ??= new CommonRequestParam { Uid = 0, DeviceId = Application.DeviceId, Store = store };
        param.Version = bundleVersion;
    }

    internal static void Save() => Files.Save(param, USER_LOGIN_DATA);

    /// <summary>The next line that is opened reads the file again.</summary>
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
