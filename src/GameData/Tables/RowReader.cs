/*
 * Turns the JSON objects of one table into instances of its row class, moving the caller's reader
 * forward token by token. Construction pairs each public field with a converter chosen by the
 * field's type, and Read matches property names to those pairs by index. The instance remembers
 * the row and column it is working on, so that SpecReader can call Place after an exception to say
 * where it happened. It therefore serves one table and one thread at a time.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Thornvale.GameData.Tables;

/// <summary>Fills rows of one table.</summary>
sealed class RowReader(Type type, bool refusesUnknownColumns)
{
    delegate object? Cell(ref Utf8JsonReader reader);

    /// <summary>
    /// The two arrays and the name list come from the same SpecColumns order, so an index from
    /// names.Find fits both arrays.
    /// </summary>
    readonly FieldInfo[] columns = SpecColumns.Of(type);
    readonly Cell[] cells = [.. SpecColumns.Of(type).Select(column => CellOf(column.FieldType))];
    readonly MemberNames names = new(SpecColumns.Of(type).Select(column => column.Name));
    object? row;
    int column;

    /// <summary>The current position for error messages: the row, its number in the table, and the column.</summary>
    public string Place(int number) => $"{row ?? type.Name}, row {number}{(column < 0 ? "" : $", {columns[column].Name}")}";

    public object Read(ref Utf8JsonReader reader)
    {
        // Reset before the first check, so that an error there is reported under the type's name
        // and not under the previous row.
        row = null;
        column = -1;
        if (reader.TokenType != JsonTokenType.StartObject) throw new FormatException($"{Text(ref reader)} is no row.");

        row = Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            // Must run while the reader is still on the property name; the error text below also
            // takes the name from that token.
            column = names.Find(ref reader);
            if (column < 0 && refusesUnknownColumns)
                throw new FormatException($"There is no column {Text(ref reader)}, only {string.Join(", ", columns.Select(static one => one.Name))}.");
            reader.Read();
            // Skip passes over a whole object or array and does nothing on a plain value, so the
            // next Read lands on the next property name.
            if (column < 0) reader.Skip();
            else columns[column].SetValue(row, cells[column](ref reader));
        }
        // With the column cleared, an error in TidyData is reported for the row alone and not
        // blamed on the last column read.
        column = -1;
        (row as ITidyRow)?.TidyData();
        return row;
    }

    static Cell CellOf(Type type)
    {
        if (type == typeof(int)) return (ref reader) => (int)ReadInteger(ref reader, int.MinValue, int.MaxValue);
        if (type == typeof(long)) return (ref reader) => ReadInteger(ref reader, long.MinValue, long.MaxValue);
        if (type == typeof(float)) return (ref reader) => reader.TokenType == JsonTokenType.Null ? 0f : (float)Number(ref reader);
        if (type == typeof(string)) return ReadString;
        if (type == typeof(List<int>)) return ReadIntegers;
        if (type.IsEnum) return NameOrNumber(type);
        throw new NotSupportedException($"A column can't be {type}.");
    }

    static long ReadInteger(ref Utf8JsonReader reader, long min, long max)
    {
        if (reader.TokenType == JsonTokenType.Null) return 0;
        if (reader.TokenType == JsonTokenType.Number && reader.TryGetInt64(out long whole))
            return whole >= min && whole <= max ? whole : throw new OverflowException($"{whole} does not fit.");

        // Reached by numbers written with a fraction or exponent and by those beyond a long; other
        // tokens throw in Number. Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
        double rounded = Math.Round(Number(ref reader), MidpointRounding.ToEven);
        // As doubles, the ends of a long are 2^63, which is one too many above.
        return rounded >= min && rounded <= max && rounded < 9223372036854775808.0 ? (long)rounded
            : throw new OverflowException($"{Text(ref reader)} does not fit.");
    }

    static double Number(ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Number ? reader.GetDouble() : throw new FormatException($"{Text(ref reader)} is no number.");

    static string? ReadString(ref Utf8JsonReader reader) =>
        reader.TokenType is JsonTokenType.String or JsonTokenType.Null ? reader.GetString()
            : throw new FormatException($"{Text(ref reader)} is no text.");

    static List<int> ReadIntegers(ref Utf8JsonReader reader)
    {
        var numbers = new List<int>();
        // A null column gives an empty list, while a null inside the array becomes 0 through
        // ReadInteger.
        if (reader.TokenType == JsonTokenType.Null) return numbers;
        if (reader.TokenType != JsonTokenType.StartArray) throw new FormatException($"{Text(ref reader)} is no list of numbers.");
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            numbers.Add((int)ReadInteger(ref reader, int.MinValue, int.MaxValue));
        return numbers;
    }

    /// <summary>Numbers without a name are kept as they are: newer data may know more values than this program.</summary>
    static Cell NameOrNumber(Type type)
    {
        var byName = Enum.GetNames(type).ToDictionary(name => name, name => Enum.Parse(type, name));
        // Names must match in case. Unlike the other column types, null is refused here, as is a
        // number that is no 32-bit integer.
        return (ref reader) => reader.TokenType switch
        {
            JsonTokenType.Number when reader.TryGetInt32(out int number) => Enum.ToObject(type, number),
            JsonTokenType.String when byName.TryGetValue(reader.GetString()!, out object? value) => value,
            _ => throw new FormatException($"{Text(ref reader)} is no {type.Name}, only {string.Join(", ", byName.Keys)}."),
        };
    }

    /// <summary>
    /// Shows the raw token, with escapes left as written. An empty text has no bytes to show, so
    /// its token type, String, appears instead.
    /// </summary>
    static string Text(ref Utf8JsonReader reader) =>
        Encoding.UTF8.GetString(reader.ValueSpan) is { Length: > 0 } text ? $"\"{text}\"" : reader.TokenType.ToString();
}
