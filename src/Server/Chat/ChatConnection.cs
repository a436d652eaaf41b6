using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Thornvale.Server.Chat;

/// <summary>One client's WebSocket, speaking Engine.IO 4 and Socket.IO on the root namespace.</summary>
/// <param name="isSigned">Whether events travel in signed envelopes.</param>
sealed class ChatConnection(WebSocket socket, int uid, ChatKeys keys, bool isSigned)
{
    /// <summary>Seconds for which a connection, and a team token, may be used.</summary>
    public const int Lifetime = 3600;

    /// <summary>In bytes. The longest line takes about 2 KB, escaped and wrapped.</summary>
    const int LongestPacket = 8 * 1024;

    /// <summary>A client that falls this many packets behind is dropped; it catches up from the history.</summary>
    const int MaxUnsent = 256;

    const string Open = "0", Close = "1", Ping = "2", Pong = "3", Connect = "40", Disconnect = "41", Event = "42", ConnectError = "44";

    static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(20), pingTimeout = TimeSpan.FromSeconds(20);

    readonly Channel<string> outbox = Channel.CreateBounded<string>(MaxUnsent);
    readonly string id = Guid.NewGuid().ToString("N"), key = RandomNumberGenerator.GetHexString(32);
    bool hasJoined;

    public int Uid => uid;

    /// <summary>The room that the client has entered, or 0. Accessed inside database transactions only.</summary>
    public int Guild { get; set; }

    /// <summary>Serves the client until the connection ends.</summary>
    /// <param name="handle">Gets each event's name and unwrapped payload, one event at a time.</param>
    public async Task Run(Func<string, string, Task> handle, CancellationToken aborted)
    {
        using var life = CancellationTokenSource.CreateLinkedTokenSource(aborted);
        life.CancelAfter(TimeSpan.FromSeconds(Lifetime));
        Queue(Open + ChatJson.Write(new
        {
            sid = id,
            upgrades = Array.Empty<string>(),
            pingInterval = (int)pingInterval.TotalMilliseconds,
            pingTimeout = (int)pingTimeout.TotalMilliseconds,
            maxPayload = LongestPacket,
        }));

        Task[] loops = [Read(handle, life.Token), Write(life.Token), KeepAlive(life.Token)];
        await Task.WhenAny(loops);
        await life.CancelAsync();
        await Task.WhenAll(loops).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        foreach (var loop in loops)
            if (loop.Exception?.InnerException is not (null or WebSocketException or IOException)) await loop;
    }

    /// <summary>Thread-safe.</summary>
    public void Emit(string name, object payload) =>
        Queue(Event + ChatJson.Write(new[] { name, isSigned ? keys.Wrap(ChatJson.Write(payload), key) : payload }));

    /// <summary>Asks the client to come back after a few seconds.</summary>
    public void EmitBusy() => Queue(Event + ChatJson.Write(new object[] { "error.message", new { status = 503, message = "busy" } }));

    public void Drop() => socket.Abort();

    void Queue(string packet)
    {
        if (!outbox.Writer.TryWrite(packet)) Drop();
    }

    async Task Write(CancellationToken token)
    {
        await foreach (string packet in outbox.Reader.ReadAllAsync(token))
            await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, endOfMessage: true, token);
    }

    async Task KeepAlive(CancellationToken token)
    {
        using var timer = new PeriodicTimer(pingInterval);
        while (await timer.WaitForNextTickAsync(token)) Queue(Ping);
    }

    async Task Read(Func<string, string, Task> handle, CancellationToken token)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(token);
        silence.CancelAfter(pingInterval + pingTimeout);
        byte[] buffer = new byte[LongestPacket];
        while (await Receive(buffer, silence.Token) is { } packet && packet != Close && !packet.StartsWith(Disconnect))
        {
            if (packet == Pong) silence.CancelAfter(pingInterval + pingTimeout);
            else if (packet.StartsWith(Connect)) Join(packet[Connect.Length..]);
            else if (packet.StartsWith(Event) && hasJoined) await Dispatch(packet[Event.Length..], handle);
        }
    }

    /// <summary>Returns null when the client closes, or sends a packet that is binary or too long.</summary>
    async Task<string?> Receive(byte[] buffer, CancellationToken token)
    {
        for (int length = 0; length < buffer.Length;)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), token);
            if (part.MessageType != WebSocketMessageType.Text) break;
            length += part.Count;
            if (part.EndOfMessage) return Encoding.UTF8.GetString(buffer, 0, length);
        }
        return null;
    }

    void Join(string request)
    {
        if (request.Split(',')[0] is ['/', _, ..] other)
        {
            Queue($"{ConnectError}{other},{ChatJson.Write(new { message = "Invalid namespace" })}");
            return;
        }
        if (hasJoined) return;
        hasJoined = true;
        Queue(Connect + ChatJson.Write(new { sid = id }));
        Queue(Event + ChatJson.Write(new object[] { "connected", new { connectionId = id, expirationTime = Lifetime, k = key, enc = isSigned } }));
    }

    Task Dispatch(string body, Func<string, string, Task> handle)
    {
        // Digits before the array ask for an acknowledgement, which this protocol does not use.
        if (ChatJson.Read<JsonElement[]>(body.TrimStart("0123456789".ToCharArray())) is not [{ ValueKind: JsonValueKind.String } name, var argument, ..])
            return Task.CompletedTask;
        string? payload = isSigned ? keys.Unwrap(argument.GetRawText(), key) : argument.GetRawText();
        return payload is null ? Task.CompletedTask : handle(name.ToString(), payload);
    }
}
