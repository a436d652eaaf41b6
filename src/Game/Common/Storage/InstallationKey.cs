using System.Security.Cryptography;
using System.Text;

namespace Thornvale.Game.Common;

/// <summary>The key that encrypts the local files. It is generated at the first start and readable only by the current user.</summary>
public static class InstallationKey
{
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789";
    const int Length = 16;

    /// <summary>Stored twice, because losing the key loses a guest's account.</summary>
    static readonly string[] FileNames = ["installation.key", "installation.key.copy"];

    /// <summary>Throws only if no copy is readable and a new key can't be stored, or would replace one that may be intact.</summary>
    public static string Get()
    {
        Exception? readError = null;
        var stored = new string?[FileNames.Length];
        for (int i = 0; i < stored.Length; i++) readError = Try(() => stored[i] = Read(FileNames[i])) ?? readError;

        string? key = Array.Find(stored, static one => one is not null);
        if (key is null)
        {
            if (readError is not null) throw new IOException(readError.Message, readError);
            key = stored[0] = RandomNumberGenerator.GetString(Letters, Length);
            Write(FileNames[0], key);
        }
        for (int i = 0; i < stored.Length; i++)
            if (stored[i] is null && Try(() => Write(FileNames[i], key)) is { } error) Log.Warn($"{FileNames[i]} can't be written: {error.Message}");
        return key;
    }

    static Exception? Try(Action access)
    {
        try
        {
            access();
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error;
        }
    }

    static void Write(string name, string key) => Loop.Current.Files.Write(name, Encoding.ASCII.GetBytes(key));

    static string? Read(string name) =>
        Encoding.ASCII.GetString(Loop.Current.Files.Read(name) ?? []) is { Length: Length } key && key.All(Letters.Contains) ? key : null;
}
