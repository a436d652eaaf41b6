using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Thornvale.GameData.Tables;

/// <summary>A folder of texts, one file a topic: <c>{ "key": { "en": "...", "kr": "..." } }</c>.</summary>
public static class TextFolder
{
    const string Fallback = "en";

    static readonly string[] languages = ["kr", Fallback, "de", "es", "pt", "ru", "cn_s", "cn_t", "jp"];

    /// <summary>The localization list as one text. A language that a text lacks gets the English one.</summary>
    public static string Join(string folder)
    {
        var keys = new Dictionary<string, string>();
        using var list = new MemoryStream();
        using (var writer = new Utf8JsonWriter(list, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            writer.WriteStartArray();
            foreach (string file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
            {
                using var texts = JsonDocument.Parse(File.ReadAllBytes(file));
                foreach (var text in texts.RootElement.EnumerateObject())
                {
                    if (!keys.TryAdd(text.Name, file))
                        throw new InvalidDataException($"{file}: {text.Name} stands in {keys[text.Name]} too.");
                    Write(writer, text, file);
                }
            }
            writer.WriteEndArray();
        }
        return Encoding.UTF8.GetString(list.ToArray());
    }

    static void Write(Utf8JsonWriter writer, JsonProperty text, string file)
    {
        if (!text.Value.TryGetProperty(Fallback, out var english))
            throw new InvalidDataException($"{file}: {text.Name} has no text in '{Fallback}'.");
        if (text.Value.EnumerateObject()
            .FirstOrDefault(entry => !languages.Contains(entry.Name)) is { Value.ValueKind: not JsonValueKind.Undefined } odd)
            throw new InvalidDataException($"{file}: {text.Name} names the language '{odd.Name}', which the game does not speak.");

        writer.WriteStartObject();
        writer.WriteString("key", text.Name);
        foreach (string language in languages)
            writer.WriteString(language, (text.Value.TryGetProperty(language, out var own) ? own : english).GetString());
        writer.WriteEndObject();
    }
}
