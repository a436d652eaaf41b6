using Google.Protobuf;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// Reads and writes the fields that many messages have in common. Each is named like its type. PERF: a message's descriptor would do it too, but its
/// first use creates accessors for every field of hundreds of messages: thousands of types, in the game and again in the server.
/// </summary>
static class MessageFields
{
    /// <summary>Returns null if the message has no such field, or nothing in it.</summary>
    public static T? GetField<T>(this IMessage message) where T : class, IMessage => message.GetType().GetProperty(typeof(T).Name)?.GetValue(message) as T;

    public static void SetField<T>(this IMessage message, T value) where T : class, IMessage =>
        message.GetType().GetProperty(typeof(T).Name)!.SetValue(message, value);
}
