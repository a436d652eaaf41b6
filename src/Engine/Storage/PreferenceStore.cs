using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Engine.Storage;

/// <summary>
/// Small texts by key that outlive the program; a <see cref="Setting{T}"/> gives them a type. They reach the disk with <see cref="Flush"/>, at the
/// latest when the loop ends.
/// </summary>
public sealed class PreferenceStore(IFileStore files)
{
    const string FileName = "preferences.json";

    Dictionary<string, string>? loaded;
    bool isDirty, hasFailed;

    /// <summary>PERF: loaded on first use, because at the start of the program the window opens before that.</summary>
    Dictionary<string, string> Values => loaded ??= Load(files);

    /// <summary>Loads the serializer ahead of its first use. Thread-safe.</summary>
    public static void Prepare() => JsonSerializer.Deserialize("{\"\":\"\"}"u8, PreferenceJson.Default.DictionaryStringString);

    public string? Get(string key) => Values.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out string? old) && old == value) return;
        Values[key] = value;
        isDirty = true;
    }

    public void Delete(string key) => isDirty |= Values.Remove(key);

    public void DeleteAll()
    {
        isDirty |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>If the file can't be written, the values stay dirty and the next call tries again.</summary>
    public void Flush()
    {
        if (!isDirty) return;
        try
        {
            files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(Values, PreferenceJson.Default.DictionaryStringString));
            isDirty = hasFailed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Warn($"{FileName} can't be written: {error.Message}");
            hasFailed = true;
        }
    }

    static Dictionary<string, string> Load(IFileStore files)
    {
        try
        {
            if (files.Read(FileName) is not { } content) return [];
            return JsonSerializer.Deserialize(content, PreferenceJson.Default.DictionaryStringString) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{FileName} is damaged ({error.Message}): all preferences start anew.");
            return [];
        }
    }
}

/// <summary>Source-generated, because reflection would add a tenth of a second to each start.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
sealed partial class PreferenceJson : JsonSerializerContext;
