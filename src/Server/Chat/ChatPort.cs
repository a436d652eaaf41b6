using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Thornvale.Server.Chat;

/// <summary>The chat needs a port of its own: without TLS, one port cannot serve both HTTP/2 and WebSockets.</summary>
sealed class ChatPort
{
    public ListenOptions? Listener { get; set; }

    /// <summary>Known once the server listens.</summary>
    public int Number => Listener!.IPEndPoint!.Port;
}
