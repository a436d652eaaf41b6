/*
 * Defines what travels between the chat client and its server: event names, result and message
 * codes, and the payload records. Outgoing records are turned into JSON by Emit in
 * QuillfenChatImpl, and incoming ones are bound by its HandlerOf. Renaming a member or a constant
 * therefore changes the protocol.
 */
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net.Chat;

public static class SocketEventType
{
    public const string connected = "connected", error_message = "error.message";
    public const string send_message = "send.message", recv_message = "recv.message", failed_whisper = "failed.whisper";
    public const string enter_teamchat = "enter.teamchat", entered_teamchat = "entered.teamchat";
    public const string renter_teamchat = "renter.teamchat", rentered_teamchat = "rentered.teamchat";
    public const string req_teamchat_messages = "req.teamchat.messages", res_teamchat_messages = "res.teamchat.messages";
    public const string exit_teamchat = "exit.teamchat", exited_teamchat = "exited.teamchat";
    public const string enter_globalchannel = "enter.globalchannel", entered_globalchannel = "entered.globalchannel";

    /// <summary>False for the two events that always travel as plain JSON.</summary>
    public static bool IsObfuscation(string name) => name is not (connected or error_message);
}

/// <summary>
/// Decided on the client before anything is sent. SUCCESS means that the message was handed to the
/// socket, not that it arrived.
/// </summary>
public enum EnumSendResult
{
    SUCCESS = 0,
    ERROR_MESSAGE_EMPTY = 1,
    ERROR_MESSAGE_LIMIT_LENGTH = 2,
    ERROR_NOT_CONNECTED = 3,
    ERROR_WHISPER_TARGET = 4,
    ERROR_TEAM_NOT_CONNECTED = 5,
    ERROR_SPAM = 6,
}

public enum EnumSendMessageType { GLOBAL = 1, WHISPER = 2, TEAM = 3 }

/// <summary>Attached to a message; its public fields and properties travel in "param".</summary>
public interface IChatMessageParam
{
    string customType { get; }
}

// The payloads of the events. Member names are the keys on the wire, in this order.

public sealed record ChatSendMessage(string? channelId, string name, EnumSendMessageType type, string text, object param);

public sealed record ChatGlobalChannelInfo(string channelId);

public sealed record ChatTeamInfo(string teamId);

/// <summary>
/// teamToken is the latest one received for the team.
/// </summary>
public sealed record ChatTeamRequestHistory(string teamId, string teamToken, long lastMessageTime);

public sealed record ChatWhisperTarget(long targetUserId, long targetServerUserId = -1)
{
    public bool Valid() => targetUserId != 0;
}

/// <summary>
/// Opens a session: a null k makes the client ignore the event, and a missing enc counts as true,
/// so payloads are wrapped.
/// </summary>
public sealed class ChatConnected
{
    public string connectionId = "";
    /// <summary>
    /// Seconds from arrival, not a point in time.
    /// </summary>
    public int expirationTime;
    public string? k;
    public bool enc = true;
}

/// <summary>
/// body may have any JSON shape, so readers must test for an object first.
/// </summary>
public sealed record ChatError(int status, string? message, JToken? body);

public sealed record ChatSocketError(string message)
{
    public override string ToString() => message;
}

public sealed record ChatEnteredGlobalChannel(string channelId);

public class ChatTeamHistory
{
    public bool isLastPage;
    public ChatTeamMessage[] messages = [];

    /// <summary>The time to ask older messages from.</summary>
    public long lastMessageTime;
}

/// <summary>
/// Answers both entering and renewing a team; expirationTime is in seconds and belongs to
/// teamToken.
/// </summary>
public sealed class ChatEnteredTeam : ChatTeamHistory
{
    public string teamToken = "", teamId = "";
    public int expirationTime;
}

/// <summary>
/// Built by the client itself from a kick, an exit event or an exit without connection.
/// </summary>
public sealed record ChatExitedTeam(string teamId, bool isKickout, string kickoutDesc);

public sealed record ChatWhisperSendFailed(string? text, JToken? param)
{
    /// <summary>
    /// Read from param on each call. A param of {"targetUserId":7} gives 7 here and -1 for the
    /// server user; a param that is no object gives -1 for both.
    /// </summary>
    public long targetUserId => (long?)(param as JObject)?[nameof(targetUserId)] ?? -1;

    public long targetServerUserId => (long?)(param as JObject)?[nameof(targetServerUserId)] ?? -1;
}
