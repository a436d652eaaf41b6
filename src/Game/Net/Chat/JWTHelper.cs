/*
 * Creates and checks compact signed tokens of three base64url parts: header, payload and
 * signature. Encode signs the first two parts as they are written, and Decode computes the same
 * signature over the received text before it returns the payload. Both need the same key bytes;
 * string keys are taken as UTF-8.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using JetBrains.Annotations;

namespace Thornvale.Game.Net.Chat;

/// <summary>HS256 tokens. The algorithm is fixed: a token's own header is never consulted.</summary>
public static class JWTHelper
{
    public static readonly DateTimeOffset UnixEpoch = DateTimeOffset.UnixEpoch;
    /// <summary>
    /// Added to the loop's clock by GetExpired: at Unix second 1000 the stamp is 1120.
    /// </summary>
    public static readonly TimeSpan Expired = TimeSpan.FromMinutes(2);

    [PublicAPI]
    public sealed record PayloadExp(int exp);

    public static ReadOnlySpan<byte> Header => """{"alg":"HS256","typ":"JWT"}"""u8;

    public static string Encode(string payload, string key) => Encode(payload, Encoding.UTF8.GetBytes(key));

    public static string Encode(string payload, byte[] key)
    {
        string content = $"{Base64Url.EncodeToString(Header)}.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(payload))}";
        return $"{content}.{Base64Url.EncodeToString(Sign(content, key))}";
    }

    public static string Decode(string token, string key) => Decode(token, Encoding.UTF8.GetBytes(key));

    /// <summary>Checks the signature, but none of the claims.</summary>
    public static string Decode(string token, byte[] key)
    {
        if (token.Split('.') is not [var header, var payload, var signature])
            throw new FormatException("JWT Token must consist from 3 delimited by dot parts");

        // Both parts are decoded first, so malformed text throws FormatException, just as a wrong
        // signature does.
        byte[] received = Base64UrlDecode(signature), text = Base64UrlDecode(payload);
        // The signature covers the encoded parts exactly as received; encoding the payload anew
        // could give other text. Signatures of unequal length simply do not match.
        if (!CryptographicOperations.FixedTimeEquals(received, Sign($"{header}.{payload}", key))) throw new FormatException("JWT Invalid signature");
        return Encoding.UTF8.GetString(text);
    }

    /// <summary>The expiry stamp of a payload that is sent now, in Unix seconds.</summary>
    public static int GetExpired() => unchecked((int)(long)Math.Round((Loop.Current.Clock.GetUtcNow() + Expired - UnixEpoch).TotalSeconds));

    static byte[] Sign(string content, byte[] key) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(content));

    /// <summary>
    /// Four characters carry three bytes, so a remainder of 1 leaves six bits, too few for a byte.
    /// A 32-byte signature has 43 characters, remainder 3, and passes.
    /// </summary>
    static byte[] Base64UrlDecode(string text) =>
        text.Length % 4 == 1 ? throw new FormatException("Illegal base64url string!") : Base64Url.DecodeFromChars(text);
}
