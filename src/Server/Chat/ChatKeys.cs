/*
 * Turns payloads into signed three-part tokens, and gives a payload back only when its signature
 * holds. UserOf and Unwrap both go through Verify before a payload is parsed, Wrap works the
 * opposite way, and both directions share Sign. A signature depends on a key and on a seed that
 * travels beside the token. The settings are read at first use and then kept.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Chat;

/// <summary>Signs and verifies the chat's HS256 tokens with the values of <c>settings/Chat.json</c>, which the client shares.</summary>
sealed class ChatKeys(Content files)
{
    const int ShortestSeed = 8, LongestSeed = 13;
    const string SettingsFile = "settings/Chat.json";

    static readonly string header = Base64Url.EncodeToString("""{"alg":"HS256","typ":"JWT"}"""u8);

    /// <summary>
    /// Lazy also keeps a failure: if the file is missing at first use, later uses throw the same
    /// exception until a new ChatKeys is made.
    /// </summary>
    readonly Lazy<Shared> shared = new(() =>
        JsonConvert.DeserializeObject<Shared>(files.ReadOptional(SettingsFile) ?? throw new FileNotFoundException($"{SettingsFile} is missing."))!);

    sealed record Shared(int GameId, string ClientKey, string Scheme, int[][] KeyPermutation);

    /// <summary>Returns the user that a connection request names, or 0 if its headers are not signed with the client key.</summary>
    public long UserOf(string authorization, string seed)
    {
        if (authorization.Split(' ') is not [var scheme, var token] || scheme != shared.Value.Scheme) return 0;
        var claims = ChatJson.Read<Claims>(Verify(token, shared.Value.ClientKey, seed));
        return claims?.GameId == $"{shared.Value.GameId}" ? claims.GameUserId : 0;
    }

    public object Wrap(string payload, string key)
    {
        string seed = RandomNumberGenerator.GetHexString(LongestSeed);
        string content = $"{header}.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(payload))}";
        return new Envelope(seed, $"{content}.{Sign(content, key, seed)}");
    }

    /// <summary>Returns the payload, or null if the envelope is malformed or forged.</summary>
    public string? Unwrap(string envelope, string key) =>
        ChatJson.Read<Envelope>(envelope) is { S: { } seed, T: { } token } ? Verify(token, key, seed) : null;

    string? Verify(string token, string key, string seed)
    {
        if (seed.Length is < ShortestSeed or > LongestSeed || token.Split('.') is not [var head, var payload, var signature]) return null;
        bool isSigned = CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Sign($"{head}.{payload}", key, seed)));
        // The validity check must come first, because DecodeFromChars throws on malformed text.
        return isSigned && Base64Url.IsValid(payload) ? Encoding.UTF8.GetString(Base64Url.DecodeFromChars(payload)) : null;
    }

    string Sign(string content, string key, string seed)
    {
        // Each range is a start and a length in bytes, and must fit the key plus the shortest
        // seed, because Array.Reverse throws past the end. Start 1 and length 3 turn abcdef into
        // adcbef.
        byte[] material = Encoding.UTF8.GetBytes(key + seed);
        foreach (int[] range in shared.Value.KeyPermutation) Array.Reverse(material, range[0], range[1]);
        // The signing key is the 32 lower-case hex characters, not the 16 bytes they stand for.
        byte[] derived = Encoding.ASCII.GetBytes(Convert.ToHexStringLower(HMACMD5.HashData(material, ReadOnlySpan<byte>.Empty)));
        return Base64Url.EncodeToString(HMACSHA256.HashData(derived, Encoding.UTF8.GetBytes(content)));
    }

    sealed record Claims(string? GameId, long GameUserId);

    sealed record Envelope(string? S, string? T);
}
