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

    readonly Dictionary<string, string> values = Load(files);
    bool isDirty, hasFailed;

    public string? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out string? old) && old == value) return;
        values[key] = value;
        isDirty = true;
    }

    public void Delete(string key) => isDirty |= values.Remove(key);

    public void DeleteAll()
    {
        isDirty |= values.Count > 0;
        values.Clear();
    }

    /// <summary>If the file can't be written, the values stay dirty and the next call tries again.</summary>
    public void Flush()
    {
        if (!isDirty) return;
        try
        {
            files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(values, PreferenceJson.Default.DictionaryStringString));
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
