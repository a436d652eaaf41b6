using System.Text;
using System.Text.Json;

namespace Thornvale.Server.Chat;

/// <summary>The JSON of the chat protocol: keys in camel case.</summary>
static class ChatJson
{
    /// <summary>A line's parameters are sent on inside a page of lines, which must not become too deep for its readers.</summary>
    static readonly JsonReaderOptions limits = new() { MaxDepth = 8 };

    public static string Write(object value) => JsonSerializer.Serialize(value, JsonSerializerOptions.Web);

    /// <summary>Returns null for a text that is missing, does not have this shape, or could not be passed on.</summary>
    public static T? Read<T>(string? json) where T : class
    {
        if (json is null) return null;
        byte[] text = Encoding.UTF8.GetBytes(json);
        try
        {
            // The parser decodes an element's strings only when they are used, and would then throw on an unpaired surrogate.
            for (var reader = new Utf8JsonReader(text, limits); reader.Read();)
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
            return JsonSerializer.Deserialize<T>(text, JsonSerializerOptions.Web);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
