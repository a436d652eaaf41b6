using System.Text.Json;

namespace Thornvale.Server.Chat;

/// <summary>The JSON of the chat protocol: keys in camel case.</summary>
static class ChatJson
{
    public static string Write(object value) => JsonSerializer.Serialize(value, JsonSerializerOptions.Web);

    /// <summary>Returns null for a text that is missing or does not have this shape.</summary>
    public static T? Read<T>(string? json) where T : class
    {
        try
        {
            return json is null ? null : JsonSerializer.Deserialize<T>(json, JsonSerializerOptions.Web);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
