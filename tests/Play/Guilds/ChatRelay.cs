/*
 * Listens on a loopback port picked by the system and copies bytes both ways between game and chat
 * server. The constructor writes that port into the game's settings, so create the relay before
 * the chat connects. Accept starts a Relay for each connection; Cut drops the open ones while new
 * ones are still accepted.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Thornvale.Game.Net;

namespace Thornvale.Play.Tests.Guilds;

/// <summary>Routes the running game's chat through a port of its own, so that a test can cut the connection while the server goes on.</summary>
sealed class ChatRelay : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<TcpClient> ends = [];
    /// <summary>
    /// Field initializers run before the constructor body, so this is read before chat_port is
    /// replaced.
    /// </summary>
    readonly int serverPort = ServerAddress.Chat!.Port;

    public ChatRelay()
    {
        listener.Start();
        ((IDictionary<string, string>)GrpcManager.Instance.ConfigParams)["chat_port"] = $"{((IPEndPoint)listener.LocalEndpoint).Port}";
        _ = Task.Run(Accept);
    }

    public void Cut()
    {
        while (ends.TryDequeue(out var end)) end.Dispose();
    }

    public void Dispose()
    {
        listener.Dispose();
        Cut();
    }

    async Task Accept()
    {
        while (true) _ = Relay(await listener.AcceptTcpClientAsync());
    }

    async Task Relay(TcpClient game)
    {
        using (game)
        {
            using var server = new TcpClient();
            ends.Enqueue(game);
            await server.ConnectAsync(IPAddress.Loopback, serverPort);
            // When either direction ends, both sockets are disposed, so each side notices the
            // other's loss.
            await Task.WhenAny(game.GetStream().CopyToAsync(server.GetStream()), server.GetStream().CopyToAsync(game.GetStream()));
        }
    }
}
