using System.Security.Cryptography;
using System.Text;

namespace Thornvale.Game.Common;

/// <summary>The key of this installation's local files: drawn at the first start, readable for the player's own account only.</summary>
public static class InstallationKey
{
    const string FileName = "installation.key", Letters = "ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789";
    const int Length = 16;

    public static string Get()
    {
        var files = Loop.Current.Files;
        if (files.Read(FileName) is { Length: Length } stored) return Encoding.ASCII.GetString(stored);

        string key = RandomNumberGenerator.GetString(Letters, Length);
        files.Write(FileName, Encoding.ASCII.GetBytes(key));
        return key;
    }
}
