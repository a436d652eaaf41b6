using Thornvale.Game.Common;
using Thornvale.Server;

namespace Thornvale.Desktop;

/// <summary>The server inside this program. It starts aside, while the window opens.</summary>
/// <param name="port">0 takes a free one.</param>
sealed class OwnServer(string dataFolder, int port = 0) : IDisposable
{
    readonly Task<GameServer> start = GameServer.Start(new ServerSettings
    {
        DataFolder = Path.Combine(dataFolder, "server"), ContentFolder = ContentFolder.Default.Path, Port = port,
        OldestClient = Utils.GetGameVersion(), Inspector = Environment.GetEnvironmentVariable("THORNVALE_INSPECTOR"),
    });

    /// <summary>Waits until it listens.</summary>
    public Uri Address => start.GetAwaiter().GetResult().Address;

    public void Dispose()
    {
        if (start.IsCompletedSuccessfully) Task.Run(async () => await (await start).DisposeAsync()).GetAwaiter().GetResult();
    }
}
