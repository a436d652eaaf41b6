using Newtonsoft.Json;

namespace Thornvale.Game.Common;

/// <summary>Builds the authentication request and reads its response.</summary>
public static class AuthConvert
{
    public static string CreateAuthParamJson(string? token, long uid) => JsonConvert.SerializeObject(new { token, extra_param = new { uid } });

    /// <summary>Null if a member is missing or the text is not JSON.</summary>
    public static AuthData? CreateAuthData(string? json) => AuthData.Parse(json);

    /// <summary>Joins the parts with exactly one slash.</summary>
    public static string CombineUri(params ReadOnlySpan<string?> parts)
    {
        string uri = "";
        for (int i = 0; i < parts.Length; i++)
            uri = i == 0 ? (parts[i] ?? "").TrimEnd('/', '\\') : $"{uri.TrimEnd('/', '\\')}/{parts[i]?.TrimStart('/', '\\')}";
        return uri;
    }
}
