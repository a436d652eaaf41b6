/*
 * Holds the outcome of a login as an immutable object. The constructor is private, so an instance
 * comes only from Parse, which reads the text, checks the required members and fills the options
 * before handing the object out. Callers thus see either a complete result or null.
 */
using JetBrains.Annotations;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Common;

/// <summary>The result of authentication: a token and the server's option values.</summary>
public sealed class AuthData
{
    /// <summary>By default the library rewrites texts that look like dates.</summary>
    static readonly JsonSerializerSettings TextsAsWritten = new() { DateParseHandling = DateParseHandling.None };

    readonly Dictionary<string, string> _specOptions = [];

    AuthData(string jwt, int appId) => (JWT, AppId) = (jwt, appId);

    public string JWT { get; }
    [PublicAPI] public string BearerJWT => "Bearer " + JWT;
    public int AppId { get; }
    [PublicAPI] public IReadOnlyCollection<string> GetAllSpecOptionId => _specOptions.Keys;

    [PublicAPI]
    public string? GetSpecOptionValue(string? option_id) => option_id is null ? null : _specOptions.GetValueOrDefault(option_id);

    /// <summary>Returns null if a member is missing or the text is not JSON.</summary>
    public static AuthData? Parse(string? json)
    {
        if (string.IsNullOrEmpty(json) || Read(json)?["data"] is not JObject data) return null;
        // The library holds a JSON integer as a long, so "7" in quotes or 7.5 fails this pattern.
        // The range check keeps the cast to int lossless.
        if (data["app_id"] is not JValue { Value: long appId and >= int.MinValue and <= int.MaxValue }) return null;
        if (data["jwt"] is not JValue { Type: JTokenType.String } jwt || data["spec_option"] is not JArray options) return null;

        var result = new AuthData((string)jwt!, (int)appId);
        // Entries that are not objects or lack an id or value are skipped; a repeated id keeps its
        // last value.
        foreach (var option in options.OfType<JObject>())
            if (Text(option["option_id"]) is { } id && Text(option["option_value"]) is { } value) result._specOptions[id] = value;
        return result;
    }

    /// <summary>
    /// An object or array becomes null here instead of making the cast throw; a number such as 5
    /// becomes "5".
    /// </summary>
    static string? Text(JToken? token) => (string?)(token as JValue);

    static JObject? Read(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(json, TextsAsWritten) as JObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
