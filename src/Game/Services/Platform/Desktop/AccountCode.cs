using System.Security.Cryptography;
using System.Text;

namespace Thornvale.Game.Services;

/// <summary>
/// The desktop's sign-in secret: at least 128 random bits, and two check characters so that a typing error does not open an empty account.
/// It must never be logged or stored.
/// </summary>
public static class AccountCode
{
    /// <summary>Without I, L, O and U, which are easily misread.</summary>
    const string Alphabet = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";

    const int RandomLength = 26, CheckLength = 2, GroupLength = 4;

    public static string Create()
    {
        string random = RandomNumberGenerator.GetString(Alphabet, RandomLength);
        return string.Join('-', (random + Check(random)).Chunk(GroupLength).Select(static group => new string(group)));
    }

    /// <summary>The id under which the server knows the account; null unless the code is valid. Case and separators do not matter.</summary>
    public static string? ToUserId(string code)
    {
        string plain = string.Concat(code.ToUpperInvariant().Where(char.IsAsciiLetterOrDigit)).Replace('O', '0').Replace('I', '1').Replace('L', '1');
        bool isValid = plain.Length == RandomLength + CheckLength && plain[RandomLength..] == Check(plain[..RandomLength]);
        return isValid ? Convert.ToHexStringLower(Hash(plain)) : null;
    }

    static string Check(string random) => string.Concat(Hash(random).Take(CheckLength).Select(static value => Alphabet[value % Alphabet.Length]));

    static byte[] Hash(string text) => SHA256.HashData(Encoding.ASCII.GetBytes(text));
}
