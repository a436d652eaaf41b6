/*
 * Merges the text files of all languages into one JSON array with an object per key, holding the
 * key and its text in each language. Join on a folder goes through ReadAll, which calls Read for
 * each language and compares their keys before anything is written. Broken JSON, a value that is
 * not a string, a repeated key or a gap in a language ends in an InvalidDataException.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Thornvale.GameData.Tables;

/// <summary>The game's texts: a subfolder for each language, and in it one file for each topic, <c>{ "key": "text" }</c>.</summary>
public static class TextFolder
{
    /// <summary>The language that defines which keys exist.</summary>
    public const string Source = "en";

    /// <summary>
    /// Each entry is both the name of a subfolder and the name of a property in the joined
    /// document.
    /// </summary>
    public static IReadOnlyList<string> Languages { get; } = ["kr", Source, "de", "es", "pt", "ru", "cn_s", "cn_t", "jp"];

    /// <summary>The texts of every language by key. Throws unless all have the same keys.</summary>
    public static IReadOnlyDictionary<string, OrderedDictionary<string, string>> ReadAll(string folder)
    {
        var columns = Languages.ToDictionary(language => language, language => Read(folder, language));
        var keys = columns.Values.SelectMany(static texts => texts.Keys).ToHashSet();
        // The set is the union of all keys, so a language with as many keys as the set has them
        // all. If en holds a and b while de holds a and c, the union has three, both fall short,
        // and the error names b in de and c in en.
        if (columns.Values.Any(texts => texts.Count < keys.Count))
        {
            var gaps = from key in keys
                       let languages = Languages.Where(language => !columns[language].ContainsKey(key)).ToList()
                       where languages.Count > 0
                       select $"{key} in {string.Join(", ", languages)}";
            throw new InvalidDataException($"{folder} lacks {string.Join("; ", gaps)}.");
        }
        return columns;
    }

    /// <inheritdoc cref="ReadAll"/>
    public static string Join(string folder) => Join(ReadAll(folder));

    /// <summary>Builds the localization document.</summary>
    public static string Join(IReadOnlyDictionary<string, OrderedDictionary<string, string>> columns)
    {
        using var list = new MemoryStream();
        using (var writer = new Utf8JsonWriter(list, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            writer.WriteStartArray();
            // Keys follow the source language's order. A caller that passes its own columns must
            // ensure equal keys: one missing elsewhere throws at the lookup below, and one that
            // the source lacks is left out.
            foreach (string key in columns[Source].Keys)
            {
                writer.WriteStartObject();
                writer.WriteString("key", key);
                foreach (var (language, texts) in columns) writer.WriteString(language, texts[key]);
                writer.WriteEndObject();
            }
            writer.WriteEndArray();
        }
        // The writer's block has ended by now, which flushed it into the stream. The buffer can be
        // longer than its content, hence the explicit length.
        return Encoding.UTF8.GetString(list.GetBuffer(), 0, (int)list.Length);
    }

    /// <summary>All texts of one language by key, in file order.</summary>
    public static OrderedDictionary<string, string> Read(string folder, string language)
    {
        var texts = new OrderedDictionary<string, string>();
        // The file system promises no order, so sorting keeps the key order the same on every
        // machine.
        foreach (string file in Directory.GetFiles(Path.Combine(folder, language), "*.json").Order(StringComparer.Ordinal))
        {
            using var topic = Parse(file);
            foreach (var text in topic.RootElement.EnumerateObject())
            {
                if (text.Value.ValueKind != JsonValueKind.String) throw new InvalidDataException($"{file}: {text.Name} is not a string.");
                // Catches a key repeated within one file as well as across two topics of the
                // language.
                if (!texts.TryAdd(text.Name, text.Value.GetString()!)) throw new InvalidDataException($"{file}: {text.Name} is defined twice.");
            }
        }
        return texts;
    }

    static JsonDocument Parse(string file)
    {
        try
        {
            return JsonDocument.Parse(File.ReadAllBytes(file));
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{file}: {error.Message}", error);
        }
    }
}
