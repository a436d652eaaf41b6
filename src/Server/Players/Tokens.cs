/*
 * Issue joins header, claims and an HMAC-SHA256 signature, each in Base64Url, with dots. Owner
 * recomputes the signature over the first two parts and parses the claims only if it matches. No
 * token is stored, so validity rests on the key and the clock.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Issues and verifies JSON web tokens, signed with the installation key.</summary>
sealed class Tokens(Installation installation, TimeProvider clock)
{
    static readonly TimeSpan life = TimeSpan.FromDays(1);
    static readonly string header = Base64Url.EncodeToString("""{"alg":"HS256","typ":"JWT"}"""u8);

    /// <param name="run">Identifies the client process.</param>
    public string Issue(int uid, string run)
    {
        long now = clock.GetUtcNow().ToUnixTimeSeconds();
        string claims = JsonConvert.SerializeObject(new { uid, run, iat = now, exp = now + (long)life.TotalSeconds });
        string content = $"{header}.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(claims))}";
        return $"{content}.{Base64Url.EncodeToString(Sign(content))}";
    }

    /// <summary>Returns the token's claims. The uid is 0 if the token is missing, forged or expired.</summary>
    public (int Uid, string Run) Owner(string? token, bool allowsExpired = false)
    {
        string[] parts = token?.Split('.') ?? [];
        // The header must equal the constant exactly, so a token can't choose another algorithm.
        // IsValid comes first because the decoding below throws on invalid characters.
        if (parts.Length != 3 || parts[0] != header || !Base64Url.IsValid(parts[2])) return default;

        byte[] signature = new byte[HMACSHA256.HashSizeInBytes];
        // A longer signature doesn't fit the 32-byte buffer, and a shorter one leaves length below
        // 32.
        if (!Base64Url.TryDecodeFromChars(parts[2], signature, out int length) || length != signature.Length) return default;
        if (!CryptographicOperations.FixedTimeEquals(signature, Sign($"{parts[0]}.{parts[1]}"))) return default;

        var claims = JObject.Parse(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(parts[1])));
        // Issued at second 1000, a token has exp 87400 and is accepted up to second 87399.
        bool isAccepted = allowsExpired || (long)claims["exp"]! > clock.GetUtcNow().ToUnixTimeSeconds();
        return isAccepted ? ((int)claims["uid"]!, (string?)claims["run"] ?? "") : default;
    }

    byte[] Sign(string content) => HMACSHA256.HashData(installation.Key, Encoding.UTF8.GetBytes(content));
}
