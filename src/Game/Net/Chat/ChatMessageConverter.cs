/*
 * Turns parsed JSON into the matching ChatMessage subclass. ReadJson looks up the number under
 * "type" without moving the reader, Create maps it to a new object, and the serializer then fills
 * that object from the same reader. It serves reading only: with CanWrite false, Json.NET writes
 * messages in its ordinary way.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Net.Chat;

/// <summary>Picks a message's class by its "type", from a closed table: the sender never names a class.</summary>
public sealed class ChatMessageConverter : JsonConverter<ChatMessage>
{
    public override bool CanWrite => false;

    public override ChatMessage ReadJson(JsonReader reader, Type objectType, ChatMessage? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Only a JTokenReader exposes the whole object while still standing at its start, so
        // "type" may come anywhere among the keys.
        if (reader is not JTokenReader { TokenType: JsonToken.StartObject, CurrentToken: JObject json }) throw new JsonException("json not token");

        var message = existingValue ?? Create((int?)json["type"] ?? 0);
        // In ChatTeamHistory.messages, for example, a type whose class is no ChatTeamMessage stops
        // here.
        if (!objectType.IsInstanceOfType(message)) throw new JsonException($"A {message.GetType().Name} is no {objectType.Name}.");
        // Populate fills the object it is given without asking for its converter, so this does not
        // call ReadJson again.
        serializer.Populate(reader, message);
        return message;
    }

    public override void WriteJson(JsonWriter writer, ChatMessage? value, JsonSerializer serializer) => throw new NotSupportedException();

    static ChatMessage Create(int type) => (EnumRecvMessageType)type switch
    {
        EnumRecvMessageType.SYSTEM => new ChatSystemMessage(),
        EnumRecvMessageType.GLOBAL => new ChatGlobalMessage(),
        EnumRecvMessageType.TEAM => new ChatTeamMessage(),
        EnumRecvMessageType.TEAM_ACTION => new ChatTeamActionMessage(),
        EnumRecvMessageType.TEAM_KICK => new ChatTeamKickMessage(),
        EnumRecvMessageType.TEAM_JOIN_REQUEST => new ChatTeamJoinRequestMessage(),
        EnumRecvMessageType.TEAM_JOIN_APPROVE => new ChatTeamJoinApproveMessage(),
        EnumRecvMessageType.TEAM_LEAVE => new ChatTeamLeaveMessage(),
        EnumRecvMessageType.TEAM_CUSTOM_ACTION => new ChatTeamCustomActionMessage(),
        _ => throw new JsonException($"ChatMessage type invalid : {type}"),
    };
}
