/*
 * Sends chat lines and keeps track of the global channel and the team. Requests go out through
 * Emit, but the remembered rooms change when the server's answer arrives, not when the request is
 * made. OnConnected enters the remembered rooms again after a reconnection, and a timer renews the
 * team token before it expires. Every send method checks the connection first, then its room or
 * target, and leaves text checks and masking to Send.
 */
using JetBrains.Annotations;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net.Chat;

/// <content>Messages, the global channel and the team. Both rooms are remembered across connections and entered again.</content>
public sealed partial class QuillfenChatImpl
{
    /// <summary>
    /// Keyed by the exact runtime class: a handler for a base class is not called for messages of a
    /// derived one.
    /// </summary>
    readonly Dictionary<Type, Action<ChatMessage>> _dictOnChatMessage = [];
    GlobalChannelInfo? _globalChannelInfo;
    TeamInfo? _teamInfo;
    /// <summary>
    /// Renews the team token. It runs only while connected, since OnSocketDisconnect stops it.
    /// </summary>
    Routine? teamTokenTimer;

    public event ChatMessageHandler? OnAllMessage;

    public event ChatEnterGlobalChannelHandler? OnEnterGlobalChannel;

    public event ChatEnterTeamHandler? OnEnterTeam;

    public event ChatExitedTeamHandler? OnExitedTeam;

    public event ChatTeamHistoryHandler? OnTeamHistory;

    public string ConnectedTeamId => _teamInfo?.teamId ?? "";

    public string ConnectedGlobalChannelId => _globalChannelInfo?.channelId ?? "";

    /// <summary>
    /// The wrapper restores the static type. Adding to a missing entry starts a new chain, and
    /// handlers run in the order they were added.
    /// </summary>
    public void OnMessage<T>(Action<T> handler) where T : ChatMessage =>
        _dictOnChatMessage[typeof(T)] = _dictOnChatMessage.GetValueOrDefault(typeof(T)) + (message => handler((T)message));

    public void EnterGlobalChannel(string channelId)
    {
        // An empty id is skipped because OnConnected passes one when no channel is remembered.
        if (channelId.Length > 0) Emit(SocketEventType.enter_globalchannel, new ChatGlobalChannelInfo(channelId));
    }

    public void EnterTeam(string teamId)
    {
        if (teamId.Length > 0) Emit(SocketEventType.enter_teamchat, new ChatTeamInfo(teamId));
    }

    /// <summary>Without a connection the team is forgotten at once, or the next connection would enter it again.</summary>
    public void ExitTeam()
    {
        // When the request goes out, the team stays remembered until "exited.teamchat" arrives.
        if (_teamInfo is { } team && Emit(SocketEventType.exit_teamchat, new ChatTeamInfo(team.teamId)) != EnumSendResult.SUCCESS)
            ForgetTeam(new ChatExitedTeam(team.teamId, false, ""));
    }

    public void RequestTeamHistory(long lastMessageTime)
    {
        if (lastMessageTime > 0 && _teamInfo is { } team)
            Emit(SocketEventType.req_teamchat_messages, new ChatTeamRequestHistory(team.teamId, team.teamToken, lastMessageTime));
    }

    public EnumSendResult SendGlobalMessage(string name, string? message, IChatMessageParam? messageParam = null)
    {
        if (!IsConnected || ConnectedGlobalChannelId.Length == 0) return EnumSendResult.ERROR_NOT_CONNECTED;
        var param = ParamOf(messageParam);
        // Written after the caller's members, so it replaces one of the same name.
        param["channelId"] = ConnectedGlobalChannelId;
        // An empty text is accepted if a param comes with it, as the param then carries the
        // content.
        return Send(new ChatSendMessage(ConnectedGlobalChannelId, name, EnumSendMessageType.GLOBAL, message ?? "", param), messageParam is not null);
    }

    public EnumSendResult SendTeamMessage(string name, string? message, IChatMessageParam? messageParam = null)
    {
        if (!IsConnected) return EnumSendResult.ERROR_NOT_CONNECTED;
        if (_teamInfo is not { } team) return EnumSendResult.ERROR_TEAM_NOT_CONNECTED;
        var param = ParamOf(messageParam);
        (param["teamToken"], param["teamId"]) = (team.teamToken, team.teamId);
        return Send(new ChatSendMessage(null, name, EnumSendMessageType.TEAM, message ?? "", param), messageParam is not null);
    }

    [PublicAPI]
    public EnumSendResult SendWhisperMessage(string name, string? message, long targetUserId, long targetServerUserId)
    {
        if (!IsConnected) return EnumSendResult.ERROR_NOT_CONNECTED;
        if (targetUserId < 1) return EnumSendResult.ERROR_WHISPER_TARGET;
        var target = new ChatWhisperTarget(targetUserId, targetServerUserId);
        return Send(new ChatSendMessage(null, name, EnumSendMessageType.WHISPER, message ?? "", target), mayBeEmpty: false);
    }

    /// <summary>
    /// Gives a new object each time, so the keys added by the senders do not reach the caller's
    /// param.
    /// </summary>
    static JObject ParamOf(IChatMessageParam? messageParam) => messageParam is null ? [] : JObject.FromObject(messageParam);

    /// <summary>The length is checked before the text is filtered.</summary>
    EnumSendResult Send(ChatSendMessage message, bool mayBeEmpty)
    {
        if (message.text.Length == 0 && !mayBeEmpty) return EnumSendResult.ERROR_MESSAGE_EMPTY;
        // With the default limit of 200, a text of 200 units passes and one of 201 is refused.
        if (message.text.Length > QuillfenChat.MessageLimitLength) return EnumSendResult.ERROR_MESSAGE_LIMIT_LENGTH;
        return Emit(SocketEventType.send_message, message with { text = QuillfenChat.MaskBadWords(message.text) });
    }

    void OnRecvMessage(ChatMessage message)
    {
        _dictOnChatMessage.GetValueOrDefault(message.GetType())?.Invoke(message);
        OnAllMessage?.Invoke(message);
    }

    /// <summary>
    /// Registered in the constructor, so it runs before handlers added later; when those see the
    /// user's own kick, ConnectedTeamId is already empty. Both ids must match, and a user without a
    /// server user id counts as -1.
    /// </summary>
    void OnKick(ChatTeamKickMessage kick)
    {
        if (kick.targetUserId == _authPayload.gameUserId && kick.targetServerUserId == _authPayload.gameServerUserId)
            ForgetTeam(new ChatExitedTeam(kick.teamId, true, kick.kickoutDesc));
    }

    void OnEnteredGlobalChannel(ChatEnteredGlobalChannel channel)
    {
        _globalChannelInfo = new GlobalChannelInfo(channel.channelId);
        OnEnterGlobalChannel?.Invoke(channel);
    }

    /// <summary>
    /// Also runs after a reconnection, so OnEnterTeam can be raised again for the same team. A
    /// renewed token goes straight to RememberTeam and raises nothing.
    /// </summary>
    void OnEnteredTeam(ChatEnteredTeam team)
    {
        RememberTeam(team);
        OnEnterTeam?.Invoke(team);
    }

    void RememberTeam(ChatEnteredTeam team)
    {
        _teamInfo = new TeamInfo(team.teamToken, team.teamId, team.expirationTime);
        // Without this, the timer of the previous token would go on and send a second renewal.
        teamTokenTimer?.Stop();
        // An expirationTime of 600 renews after 540 seconds, and one of 60 or less at once. The
        // answer, "rentered.teamchat", leads back here and sets the next timer.
        teamTokenTimer = ChatTimers.After(team.expirationTime - RenewalMargin, () => Emit(SocketEventType.renter_teamchat, new ChatTeamInfo(team.teamId)));
    }

    void ForgetTeam(ChatExitedTeam team)
    {
        // Cleared before the event, so handlers already see no team and the next connection does
        // not enter it again.
        _teamInfo = null;
        teamTokenTimer?.Stop();
        OnExitedTeam?.Invoke(team);
    }

    sealed record GlobalChannelInfo(string channelId);

    sealed record TeamInfo(string teamToken, string teamId, int expirationTime);
}
