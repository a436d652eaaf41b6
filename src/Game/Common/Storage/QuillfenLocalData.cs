using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Thornvale.Game.Common;

public enum EnumSaveResult
{
    SUCCESS = 0,
    FAIL_UNKNOWN = 1,
    FAIL_DISK_FULL = 2,

    /// <summary>Never returned, because the new file replaces the old one atomically.</summary>
    NOT_EXIST_TEMP_FILE = 3,
}

/// <summary>
/// Stores objects locally, one encrypted file each. If a file can't be written, the data is kept in the preferences and moved to the
/// file at the next load.
/// </summary>
public sealed class QuillfenLocalData
{
    const int KeyLength = 32, BlockLength = 16, UnixDiskFull = 28, WindowsDiskFull = unchecked((int)0x80070070);

    readonly string _folderName;
    readonly byte[] _bytesKey;
    readonly byte[] _bytesIv;

    /// <param name="aesKey">16 letters, digits or symbols.</param>
    /// <param name="folderName">Below the data folder; empty for that folder itself.</param>
    public QuillfenLocalData(string aesKey, string folderName)
    {
        _folderName = folderName;
        _bytesKey = Encoding.Unicode.GetBytes(aesKey);
        _bytesIv = new byte[BlockLength];
        int filled = 0;
        foreach (byte part in _bytesKey)
            if (part != 0 && filled < BlockLength) _bytesIv[filled++] = part;
        if (_bytesKey.Length != KeyLength) Log.Error("key는 영문이나 숫자 혹은 특수문자로 구성된 16글자여야 합니다"); // "The key must have 16 letters, digits or symbols."
    }

    static IFileStore Files => Loop.Current.Files;
    static PreferenceStore Preferences => Loop.Current.Preferences;

    /// <summary>A failure leaves the object in the preferences, from where the next load takes it.</summary>
    public EnumSaveResult Save(object? obj, string fileName)
    {
        byte[] content = EncryptStringToBytes_Aes(JsonConvert.SerializeObject(obj), _bytesKey, _bytesIv);
        try
        {
            Files.Write(PathOf(fileName), content);
            Preferences.Delete(fileName);
            return EnumSaveResult.SUCCESS;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{fileName} could not be written and is kept in the preferences: {error.Message}");
            Preferences.Set(fileName, Convert.ToBase64String(content));
            bool isFull = error.HResult is UnixDiskFull or WindowsDiskFull || error.Message.Contains("full");
            return isFull ? EnumSaveResult.FAIL_DISK_FULL : EnumSaveResult.FAIL_UNKNOWN;
        }
    }

    /// <summary>Returns the default value if nothing is stored. Throws for a damaged file.</summary>
    public T? Load<T>(string fileName)
    {
        string? kept = Preferences.Get(fileName);
        byte[]? content = kept is null ? Files.Read(PathOf(fileName)) : Convert.FromBase64String(kept);
        string? json = DecryptStringFromBytes_Aes(content, _bytesKey, _bytesIv);
        if (string.IsNullOrEmpty(json)) return default;

        var value = JsonConvert.DeserializeObject<T>(json);
        if (kept is not null) Save(value, fileName);
        return value;
    }

    /// <summary>For data that the game can do without: a damaged or unreadable file counts as missing, with a warning.</summary>
    public T? LoadOrDiscard<T>(string fileName)
    {
        try
        {
            return Load<T>(fileName);
        }
        catch (Exception error) when (error is CryptographicException or InvalidDataException or JsonException or FormatException)
        {
            Log.Warn($"{fileName} is damaged and was deleted: {error.Message}");
            Delete(fileName);
            return default;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{fileName} can't be read: {error.Message}");
            return default;
        }
    }

    public bool TryLoad<T>(string fileName, ref T? result)
    {
        result = Load<T>(fileName);
        return result is not null;
    }

    public void Delete(string fileName)
    {
        Files.Delete(PathOf(fileName));
        Preferences.Delete(fileName);
    }

    public static byte[] EncryptStringToBytes_Aes(string plainText, byte[] Key, byte[] IV)
    {
        Demand(plainText?.Length, "plainText is null in Encrypt");
        Demand(Key?.Length, "Key is null in Encrypt");
        Demand(IV?.Length, "IV is null in Encrypt");

        using var aes = Aes.Create();
        using var encryptor = aes.CreateEncryptor(Key!, IV);
        using var content = new MemoryStream();
        using (var cipher = new CryptoStream(content, encryptor, CryptoStreamMode.Write))
        using (var deflate = new DeflateStream(cipher, CompressionLevel.Optimal))
            deflate.Write(Encoding.UTF8.GetBytes(plainText!));
        return content.ToArray();
    }

    public static string? DecryptStringFromBytes_Aes(byte[]? cipherText, byte[] Key, byte[] IV)
    {
        if (cipherText is not { Length: > 0 }) return null;
        Demand(Key?.Length, "Key is null in Decript");
        Demand(IV?.Length, "IV is null in Decript");

        using var aes = Aes.Create();
        using var decryptor = aes.CreateDecryptor(Key!, IV);
        using var cipher = new CryptoStream(new MemoryStream(cipherText), decryptor, CryptoStreamMode.Read);
        using var inflate = new DeflateStream(cipher, CompressionMode.Decompress);
        using var reader = new StreamReader(inflate, Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>The store's folder, relative to the data folder like every path of the file layer.</summary>
    public string RootPath => _folderName;

    string PathOf(string fileName) => RootPath.Length == 0 ? fileName : $"{RootPath}/{fileName}";

    static void Demand(int? length, string message)
    {
        if (length is null or 0) throw new ArgumentNullException(message);
    }
}
