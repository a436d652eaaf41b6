/*
 * Turns rows into JSON text, an array with one object a line. Text picks the columns once, Line
 * drops the cells that hold a default, and Cell formats the rest by type. Line ends and number
 * formats are fixed, so the text does not depend on the system's settings.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using Newtonsoft.Json;
using Thornvale.GameData.Tables;

namespace Thornvale.Balance;

/// <summary>A generated table and its text: one row a line, defaults left out, so that a change reads as a short diff.</summary>
/// <param name="Source">The method that makes it, such as "ShopTables.Shop()".</param>
public sealed record Table(string Name, IReadOnlyList<object> Rows, string Source)
{
    /// <summary>
    /// The compiler fills in source with the text of the argument, so the call must contain the
    /// generating method itself; a variable would leave only its own name. The rows are enumerated
    /// here, once.
    /// </summary>
    public static Table Of<T>(IEnumerable<T> rows, [CallerArgumentExpression(nameof(rows))] string source = "") where T : class =>
        new(typeof(T).Name, [.. rows], source);

    public string Text()
    {
        var text = new StringBuilder("[\n");
        // The first row's type supplies the fields for all rows, so they must share it. Without
        // rows the text is an empty array.
        var fields = Rows.Count == 0 ? [] : SpecColumns.Of(Rows[0].GetType());
        for (int i = 0; i < Rows.Count; i++)
            text.Append(Line(Rows[i], fields)).Append(i + 1 < Rows.Count ? ",\n" : "\n");
        return text.Append("]\n").ToString();
    }

    static string Line(object row, FieldInfo[] fields)
    {
        var cells = from field in fields
                    let value = field.GetValue(row)
                    where !IsDefault(value)
                    select $"\"{field.Name}\": {Cell(value)}";
        return "{" + string.Join(", ", cells) + "}";
    }

    /// <summary>
    /// Compares with a zeroed value of the same type, which drops 0, false and an enum's zero
    /// member. An empty array is not a default and is written as [].
    /// </summary>
    static bool IsDefault(object? value) =>
        value is null or "" || value is ValueType && value.Equals(RuntimeHelpers.GetUninitializedObject(value.GetType()));

    /// <summary>
    /// The order matters: a string is also an IEnumerable, and an enum also an IFormattable. An
    /// enum value without a name is written as its number.
    /// </summary>
    static string Cell(object value) => value switch
    {
        string text => JsonConvert.ToString(text),
        Enum name when Enum.IsDefined(name.GetType(), name) => $"\"{name}\"",
        Enum number => number.ToString("D"),
        IEnumerable items => $"[{string.Join(", ", items.Cast<object>().Select(Cell))}]",
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => throw new NotSupportedException($"No text form for {value.GetType()}."),
    };
}
