using Com.Quillfen.Tech;
using Grpc.Core;
using Grpc.Net.Client;
using Thornvale.Game.App;
using Thornvale.Game.Common;
using Thornvale.Server;

namespace Thornvale.Desktop;

/// <summary>The server that runs inside this process. It starts in the background, while the window opens.</summary>
/// <param name="port">The chat listens on the next one. 0 picks two free ports.</param>
sealed class EmbeddedServer(string dataFolder, int port = 0) : IDisposable
{
    readonly Task<(GameServer Server, Task WarmUp)> start = Task.Run(() => Start(new ServerSettings
    {
        DataFolder = Path.Combine(dataFolder, "server"),
        ContentFolder = ContentFolder.Default.Path,
        Port = port,
        ChatPort = port == 0 ? 0 : port + 1,
        OldestClient = Utils.GetGameVersion(),
        Inspector = Environment.GetEnvironmentVariable("THORNVALE_INSPECTOR"),
        Log = new ServerLog(),
    }));

    /// <summary>Blocks until the server listens.</summary>
    /// <exception cref="StartException">Its data can't be used.</exception>
    public GameServer WaitForStart()
    {
        try
        {
            return start.GetAwaiter().GetResult().Server;
        }
        catch (StorageException error)
        {
            var failure = error.Fault switch
            {
                StorageFault.Damaged => StartFailure.DamagedSave,
                StorageFault.Newer => StartFailure.NewerSave,
                _ => StartFailure.UnusableFolder,
            };
            throw new StartException(failure, error.Path, error.InnerException);
        }
    }

    static async Task<(GameServer, Task)> Start(ServerSettings settings)
    {
        var server = await GameServer.Start(settings);
        return (server, Task.Run(() => WarmUp(server)));
    }

    /// <summary>The first call takes long on both sides. This one is made while the window opens, and needs no login.</summary>
    static async Task WarmUp(GameServer server)
    {
        using var channel = GrpcChannel.ForAddress(server.Address);
        try
        {
            await new UniversalService.UniversalServiceClient(channel).CheckVersionAsync(new CheckVersionRequest());
            await server.Rehearse();
        }
        catch (RpcException error)
        {
            Log.Info($"The first call has failed: {error.Status.Detail}");
        }
    }

    public void Dispose()
    {
        if (start.IsCompletedSuccessfully) Task.Run(End).GetAwaiter().GetResult();
    }

    async Task End()
    {
        var (server, warmUp) = await start;
        await Task.WhenAny(warmUp); // The server would log its own end as an error of the first call.
        await server.DisposeAsync();
    }
}
