using Thornvale.Game.App;
using Thornvale.Game.Common;
using Thornvale.Server;

namespace Thornvale.Desktop;

/// <summary>The server that runs inside this process. It starts in the background, while the window opens.</summary>
/// <param name="port">The chat listens on the next one. 0 picks two free ports.</param>
sealed class EmbeddedServer(string dataFolder, int port = 0) : IDisposable
{
    readonly Task<GameServer> start = GameServer.Start(new ServerSettings
    {
        DataFolder = Path.Combine(dataFolder, "server"),
        ContentFolder = ContentFolder.Default.Path,
        Port = port,
        ChatPort = port == 0 ? 0 : port + 1,
        OldestClient = Utils.GetGameVersion(),
        Inspector = Environment.GetEnvironmentVariable("THORNVALE_INSPECTOR"),
        Log = new ServerLog(),
    });

    /// <summary>Blocks until the server listens.</summary>
    /// <exception cref="StartException">Its data can't be used.</exception>
    public GameServer WaitForStart()
    {
        try
        {
            return start.GetAwaiter().GetResult();
        }
        catch (StorageException error)
        {
            var failure = error.Fault == StorageFault.Damaged ? StartFailure.DamagedSave : StartFailure.UnusableFolder;
            throw new StartException(failure, error.Path, error.InnerException);
        }
    }

    public void Dispose()
    {
        if (start.IsCompletedSuccessfully) Task.Run(async () => await (await start).DisposeAsync()).GetAwaiter().GetResult();
    }
}
