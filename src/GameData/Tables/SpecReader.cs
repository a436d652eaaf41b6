using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.ExceptionServices;
using System.Text;
using System.Text.Json;

namespace Thornvale.GameData.Tables;

/// <summary>
/// Reads the game data document: an object with one array of rows per table. Member names match exactly first, then ignoring case. Errors name
/// the table, row and column.
/// </summary>
public static class SpecReader
{
    const int Readers = 3;

    static readonly FieldInfo[] lists = SpecColumns.Of(typeof(InnerDatas));
    static readonly JsonReaderOptions options = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    public static InnerDatas Read(string json) => Read(Encoding.UTF8.GetBytes(json));

    /// <param name="refusesUnknownColumns">
    /// For this version's own tables, where an unknown column is a misspelt one. A client skips them, since a newer server may send more.
    /// </param>
    public static InnerDatas Read(ReadOnlyMemory<byte> json, bool refusesUnknownColumns = false)
    {
        var reader = new Utf8JsonReader(json.Span, options);
        var tables = new MemberNames(lists.Select(list => list.Name));
        var document = new InnerDatas();
        var found = new Dictionary<int, ReadOnlyMemory<byte>>();

        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
            throw new InvalidDataException("The game data is no object of tables.");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            int table = tables.Find(ref reader);
            reader.Read();
            bool isNull = reader.TokenType == JsonTokenType.Null;
            int start = (int)reader.TokenStartIndex;
            try
            {
                reader.Skip();
            }
            catch (JsonException) when (table >= 0)
            {
                ReadTable(json[start..], lists[table].FieldType, refusesUnknownColumns); // names the row
                throw;
            }
            if (table >= 0 && !isNull) found[table] = json[start..(int)reader.BytesConsumed];
        }
        reader.Read(); // refuses whatever follows the document

        // PERF: the start waits for the tables. The largest, which takes a third of the time, comes first.
        var tasks = Partitioner.Create(found.OrderByDescending(static table => table.Value.Length), EnumerablePartitionerOptions.NoBuffering);
        try
        {
            Parallel.ForEach(tasks, new ParallelOptions { MaxDegreeOfParallelism = Readers },
                table => lists[table.Key].SetValue(document, ReadTable(table.Value, lists[table.Key].FieldType, refusesUnknownColumns)));
        }
        catch (AggregateException error)
        {
            ExceptionDispatchInfo.Throw(error.InnerExceptions[0]);
        }
        return document;
    }

    static IList ReadTable(ReadOnlyMemory<byte> json, Type list, bool refusesUnknownColumns)
    {
        var reader = new Utf8JsonReader(json.Span, options);
        reader.Read();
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
