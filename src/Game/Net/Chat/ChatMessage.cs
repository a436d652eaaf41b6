/*
 * Models received chat messages as a base class with the common fields and a subclass for each
 * kind. Json.NET converts them through ChatMessageConverter. What is special to a kind stays in
 * param and is read from there at each access, through TextOf or NumberOf. The property names
 * serve as the JSON keys, so renaming a property changes what it reads.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net.Chat;

public enum EnumRecvMessageType
{
    SYSTEM = 0,
    GLOBAL = 1,
    TEAM = 3,
    TEAM_ACTION = 4,
    TEAM_KICK = 5,
    TEAM_JOIN_REQUEST = 6,
    TEAM_JOIN_APPROVE = 7,
    TEAM_LEAVE = 8,
    TEAM_CUSTOM_ACTION = 99,
}

/// <summary>A received message. Messages are ordered, and told apart, by time and id.</summary>
[JsonConverter(typeof(ChatMessageConverter))]
public abstract class ChatMessage : IComparable<ChatMessage>
{
    public long gameUserId, gameServerUserId, creationTime;
    public string? messageId, name, text;
    public EnumRecvMessageType type;
    public JObject? param;

    public string customType => TextOf(nameof(customType));

    /// <summary>
    /// Earlier times sort first, and equal times fall back to an ordinal comparison of ids, where
    /// "10" precedes "9". Null sorts before any message.
    /// </summary>
    public int CompareTo(ChatMessage? other) =>
        other is null ? 1 : creationTime != other.creationTime ? creationTime.CompareTo(other.creationTime) : string.CompareOrdinal(messageId, other.messageId);

    /// <summary>
    /// Gives an empty string if param is null, the key is absent, or its value is null, an object
    /// or an array.
    /// </summary>
    protected string TextOf(string key) => (string?)(param?[key] as JValue) ?? "";

    /// <summary>
    /// Accepts 42 as well as "42"; text that is missing or no whole number gives 0.
    /// </summary>
    protected long NumberOf(string key) => long.TryParse(TextOf(key), out long number) ? number : 0;
}

public sealed class ChatSystemMessage : ChatMessage;

public sealed class ChatGlobalMessage : ChatMessage;

public class ChatTeamMessage : ChatMessage
{
    public string teamId => TextOf(nameof(teamId));
}

public sealed class ChatTeamActionMessage : ChatTeamMessage
{
    public string buffType => TextOf(nameof(buffType));
}

public sealed class ChatTeamKickMessage : ChatTeamMessage
{
    public long targetUserId => NumberOf(nameof(targetUserId));

    public long targetServerUserId => NumberOf(nameof(targetServerUserId));

    public string targetServerName => TextOf(nameof(targetServerName));

    public string kickoutDesc => TextOf(nameof(kickoutDesc));
}

public sealed class ChatTeamJoinRequestMessage : ChatTeamMessage;

public sealed class ChatTeamJoinApproveMessage : ChatTeamMessage
{
    public string targetUserId => TextOf(nameof(targetUserId));

    public string targetServerUserId => TextOf(nameof(targetServerUserId));

    public string targetUserName => TextOf(nameof(targetUserName));
}

public sealed class ChatTeamLeaveMessage : ChatTeamMessage;

public sealed class ChatTeamCustomActionMessage : ChatTeamMessage;
