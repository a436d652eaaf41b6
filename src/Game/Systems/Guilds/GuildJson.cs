using Newtonsoft.Json;

namespace Thornvale.Game.Systems.Guilds;

/// <summary>Reads the JSON texts that other players' clients have stored in the guild service.</summary>
static class GuildJson
{
    /// <summary>Returns the default for a text that is missing or unreadable.</summary>
    public static T? Read<T>(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(text ?? "");
        }
        catch (JsonException)
        {
            return default;
        }
    }
}
