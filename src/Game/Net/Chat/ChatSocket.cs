/*
 * Keeps one Socket.IO connection at a time. Open starts Run on the thread pool, Emit queues text
 * in the connection's outbox, and Run sends it in order once connected. Library callbacks return
 * through Post, which runs them on the captured main loop and only while their connection is still
 * the current one. The field current is read and written on that loop alone, so it needs no lock
 * as long as callers stay there too.
 */
using System.Text.Json;
using System.Threading.Channels;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Thornvale.Game.Net.Chat;

/// <summary>Runs the Socket.IO library on the thread pool and hands its events to the main loop.</summary>
sealed class ChatSocket(string url) : IChatSocket
{
    static readonly TimeSpan connectTimeout = TimeSpan.FromSeconds(10);

    /// <summary>The library does not notice a connection that has died silently, so one without a ping for this long is given up.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(50);

    /// <summary>
    /// A default port turns into the default of HTTPS, while an explicit one such as 8080 is kept.
    /// </summary>
    readonly Uri address = Secured(new Uri(url));
    readonly SynchronizationContext loop = SynchronizationContext.Current ?? throw new InvalidOperationException("Create the chat on the main loop.");
    Connection? current;

    public event Action<string, string>? Received;

    public event Action<string>? Failed;

    public event Action? Ended;

    public void Open(Dictionary<string, string> headers)
    {
        Close();
        // A fresh object for each attempt, since a cancelled token source cannot be used again and
        // Post tells connections apart by reference.
        var connection = current = new Connection();
        _ = Task.Run(() => Run(connection, headers));
    }

    public void Close()
    {
        current?.Life.Cancel();
        current = null;
    }

    /// <summary>
    /// Without a connection the text is dropped. During the handshake it waits in the outbox.
    /// </summary>
    public void Emit(string name, string json) => current?.Outbox.Writer.TryWrite((name, json));

    /// <summary>Plain text is allowed on this machine only.</summary>
    static Uri Secured(Uri address) =>
        address.IsLoopback ? address : new UriBuilder(address) { Scheme = Uri.UriSchemeHttps, Port = address.IsDefaultPort ? -1 : address.Port }.Uri;

    async Task Run(Connection connection, Dictionary<string, string> headers)
    {
        var life = connection.Life;
        try
        {
            using var socket = new SocketIO(new Uri(address.GetLeftPart(UriPartial.Authority)), new SocketIOOptions
            {
                Path = address.AbsolutePath == "/" ? "/socket.io" : address.AbsolutePath.TrimEnd('/'),
                Transport = TransportProtocol.WebSocket,
                Reconnection = false,
                ConnectionTimeout = connectTimeout,
                ExtraHeaders = headers,
            });
            socket.OnAny((name, response) =>
            {
                // Events without an argument are dropped, because Received needs one.
                if (response.Count > 0) Post(connection, () => Received?.Invoke(name, response.GetValue().GetRawText()));
            });
            socket.OnError += (_, message) => Post(connection, () => Failed?.Invoke(message ?? ""));
            // Each ping restarts the countdown, so the connection ends 50 seconds after the last
            // one.
            socket.OnPing += (_, _) => life.CancelAfter(longestSilence);
            // Cancelling also wakes the outbox loop below, which would otherwise wait for the next
            // message.
            socket.OnDisconnected += (_, _) => life.Cancel();

            // Armed before connecting, so that a connection that never gets its first ping ends as
            // well.
            life.CancelAfter(longestSilence);
            await socket.ConnectAsync().WaitAsync(life.Token);
            // The text is parsed to a JsonElement so that it is sent as an object and not as a
            // quoted string.
            await foreach (var (name, json) in connection.Outbox.Reader.ReadAllAsync(life.Token))
                await socket.EmitAsync(name, life.Token, JsonSerializer.Deserialize<JsonElement>(json));
        }
        catch (Exception error)
        {
            // The library has no common exception type, and every failure has the same remedy: a new connection.
            if (!life.IsCancellationRequested) Post(connection, () => Failed?.Invoke(error.Message));
        }
        // Reached after failure, silence and disconnection alike. Clearing current first drops
        // callbacks of this connection that are still queued.
        Post(connection, () =>
        {
            current = null;
            Ended?.Invoke();
        });
    }

    void Post(Connection connection, Action action) => loop.Post(_ =>
    {
        // Tested when the action runs, not when it is posted: an event already queued when Close
        // is called is still dropped.
        if (current == connection) action();
    }, null);

    sealed class Connection
    {
        public readonly CancellationTokenSource Life = new();
        public readonly Channel<(string Name, string Json)> Outbox = Channel.CreateUnbounded<(string, string)>();
    }
}
