namespace Thornvale.Game.Net.Chat;

public delegate void ChatConnectHandler();

public delegate void ChatDisconnectHandler();

public delegate void ChatErrorHandler(ChatError error);

public delegate void ChatSocketErrorHandler(ChatSocketError error);

public delegate void ChatMessageHandler(ChatMessage message);

public delegate void ChatEnterGlobalChannelHandler(ChatEnteredGlobalChannel channel);

public delegate void ChatEnterTeamHandler(ChatEnteredTeam team);

public delegate void ChatExitedTeamHandler(ChatExitedTeam team);

public delegate void ChatTeamHistoryHandler(ChatTeamHistory history);

public delegate void ChatWhisperFailedHandler(ChatWhisperSendFailed failure);

/// <summary>A chat client. Its events are raised on the main loop. Nothing is queued while it is disconnected.</summary>
public interface IQuillfenChat
{
    event ChatConnectHandler? OnConnect;

    event ChatDisconnectHandler? OnDisconnect;

    event ChatErrorHandler? OnError;

    event ChatSocketErrorHandler? OnSocketError;

    /// <summary>Raised for every message, after the typed handlers.</summary>
    event ChatMessageHandler? OnAllMessage;

    event ChatEnterGlobalChannelHandler? OnEnterGlobalChannel;

    event ChatEnterTeamHandler? OnEnterTeam;

    event ChatExitedTeamHandler? OnExitedTeam;

    event ChatTeamHistoryHandler? OnTeamHistory;

    bool IsAutoReconnection { get; set; }

    bool IsConnected { get; }

    string ConnectedTeamId { get; }

    string ConnectedGlobalChannelId { get; }

    void Connect();

    /// <summary>The client can be connected again afterwards.</summary>
    void Disconnect();

    void EnterGlobalChannel(string channelId);

    EnumSendResult SendGlobalMessage(string name, string? message, IChatMessageParam? messageParam = null);

    EnumSendResult SendTeamMessage(string name, string? message, IChatMessageParam? messageParam = null);

    /// <summary>Adds a handler for messages of exactly this class.</summary>
    void OnMessage<T>(Action<T> handler) where T : ChatMessage;

    void EnterTeam(string teamId);

    void ExitTeam();

    void RequestTeamHistory(long lastMessageTime);
}
