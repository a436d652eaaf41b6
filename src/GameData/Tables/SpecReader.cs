using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Thornvale.GameData.Tables;

/// <summary>
/// Reads the game data document: an object with one array of rows per table. Member names match exactly first, then ignoring case. Errors name
/// the table, row and column.
/// </summary>
public static class SpecReader
{
    static readonly FieldInfo[] lists = SpecColumns.Of(typeof(InnerDatas));
    static readonly JsonReaderOptions options = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    public static InnerDatas Read(string json) => Read(Encoding.UTF8.GetBytes(json));

    /// <param name="refusesUnknownColumns">
    /// For this version's own tables, where an unknown column is a misspelt one. A client skips them, since a newer server may send more.
    /// </param>
    public static InnerDatas Read(ReadOnlySpan<byte> json, bool refusesUnknownColumns = false)
    {
        var reader = new Utf8JsonReader(json, options);
        var tables = new MemberNames(lists.Select(list => list.Name));
        var document = new InnerDatas();

        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
            throw new InvalidDataException("The game data is no object of tables.");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            int table = tables.Find(ref reader);
            reader.Read();
            if (table < 0 || reader.TokenType == JsonTokenType.Null) reader.Skip();
            else lists[table].SetValue(document, ReadTable(ref reader, lists[table].FieldType, refusesUnknownColumns));
        }
        reader.Read(); // refuses whatever follows the document
        return document;
    }

    static IList ReadTable(ref Utf8JsonReader reader, Type list, bool refusesUnknownColumns)
    {
        var type = list.GetGenericArguments()[0];
        if (reader.TokenType != JsonTokenType.StartArray) throw new InvalidDataException($"{type.Name} is no array of rows.");

        var rows = (IList)Activator.CreateInstance(list)!;
        var row = new RowReader(type, refusesUnknownColumns);
        try
        {
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                rows.Add(row.Read(ref reader));
        }
        catch (Exception error)
        {
            throw new InvalidDataException($"{row.Place(rows.Count + 1)}: {error.Message}", error);
        }
        return rows;
    }
}
