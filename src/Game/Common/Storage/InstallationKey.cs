using System.Security.Cryptography;
using System.Text;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Common;

/// <summary>The key of this installation's local files: drawn at the first start, readable for the player's own account only.</summary>
public static class InstallationKey
{
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789";
    const int Length = 16;

    /// <summary>It is kept twice: without it a guest could never open his account again.</summary>
    static readonly string[] FileNames = ["installation.key", "installation.key.copy"];

    public static string Get()
    {
        var stored = Array.ConvertAll(FileNames, Read);
        string key = Array.Find(stored, static one => one is not null) ?? RandomNumberGenerator.GetString(Letters, Length);
        for (int i = 0; i < stored.Length; i++)
            if (stored[i] is null) Loop.Current.Files.Write(FileNames[i], Encoding.ASCII.GetBytes(key));
        return key;
    }

    static string? Read(string name) =>
        Encoding.ASCII.GetString(Loop.Current.Files.Read(name) ?? []) is { Length: Length } key && key.All(Letters.Contains) ? key : null;
}
