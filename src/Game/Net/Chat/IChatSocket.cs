namespace Thornvale.Game.Net.Chat;

/// <summary>One Socket.IO connection at a time, without reconnection. Its events are raised on the main loop.</summary>
public interface IChatSocket
{
    /// <summary>With the event's name and its first argument as JSON.</summary>
    event Action<string, string>? Received;

    event Action<string>? Failed;

    /// <summary>The attempt failed or the connection was lost. Not raised by <see cref="Close"/>.</summary>
    event Action? Ended;

    /// <summary>Replaces any earlier connection.</summary>
    void Open(Dictionary<string, string> headers);

    /// <summary>No event of this connection is raised afterwards.</summary>
    void Close();

    void Emit(string name, string json);
}
