/*
 * Turns one text into a boxed value of a requested type. Read tests the type against a fixed
 * sequence of cases, from exact types to general shapes, and hands numbers, borders, lists and
 * records to helpers. Lists and records call Read again for their items, so types nest as far as
 * the separators allow. Exceptions raised here name only what was expected, as a phrase for the
 * caller to build its message around.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Storage;

/// <summary>Converts the text of content files to a member's type.</summary>
static class Values
{
    /// <exception cref="FormatException">Says what was expected instead.</exception>
    public static object Read(Type type, string text)
    {
        // An int? is read as an int; reflection accepts the boxed int for either type.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return bool.TryParse(text, out bool yes) ? yes : throw new FormatException("true or false");
        // The pattern always matches and only names the array. With one number v[^1] is v[0], so
        // "2" gives (2, 2), while "3 5" gives (3, 5).
        if (type == typeof(Vector2)) return ReadNumbers(text, 1, 2) is var v ? new Vector2(v[0], v[^1]) : default;
        if (type == typeof(Vector3)) return ReadNumbers(text, 3, 3) is var w ? new Vector3(w[0], w[1], w[2]) : default;
        if (type == typeof(Borders)) return ReadBorders(text);
        if (type == typeof(Color)) return Color.TryParse(text, out var color) ? color : throw new FormatException("a colour like #FFB731");
        if (type == typeof(Picture)) return Loop.Current.Templates.FindPicture(text) ?? throw new FormatException("the name of a drawing below content/art");
        // Must come before the IConvertible case: enums implement that interface too, but
        // Convert.ChangeType can't make one from text.
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out object? value) ? value : throw new FormatException($"one of {string.Join(", ", Enum.GetNames(type))}");
        // Must come before the record case, which would take a List for an ordinary class and try
        // to fill its private fields.
        if (ItemOf(type) is { } item) return ReadList(type, item, text);
        if (typeof(IConvertible).IsAssignableFrom(type)) return ReadNumber(type, text);
        // Numbers are value types as well, so this has to follow the IConvertible case. Interfaces
        // and abstract classes fall through to the exception.
        if (type is { IsClass: true, IsAbstract: false } or { IsValueType: true }) return ReadRecord(type, text);
        throw new FormatException($"nothing: a {type.Name} can't be written in a template");
    }

    /// <summary>What a list or array holds, or null for other types.</summary>
    public static Type? ItemOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        if (!type.IsGenericType) return null;
        // Only these exact shapes count: List<int> gives int, whereas a dictionary or a class
        // derived from List gives null.
        var shape = type.GetGenericTypeDefinition();
        return shape == typeof(List<>) || shape == typeof(IReadOnlyList<>) || shape == typeof(IList<>) ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>
    /// An array gets its final length here and is filled by index. Other shapes get an empty List,
    /// which also fits both interfaces, and count is not used.
    /// </summary>
    public static IList MakeList(Type type, Type item, int count) =>
        type.IsArray ? Array.CreateInstance(item, count) : (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item))!;

    static object ReadNumber(Type type, string text)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            // Covers text like "1.5" for an int as well as values out of range, like "300" for a
            // byte.
            throw new FormatException("a number");
        }
    }

    static float[] ReadNumbers(string text, int least, int most)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i])) numbers = [];
        // Three numbers for a Vector2 exceed its most of 2 and are refused with "1 to 2 numbers".
        return numbers.Length >= least && numbers.Length <= most ? numbers : throw new FormatException(least == most ? $"{most} numbers" : $"{least} to {most} numbers");
    }

    static Borders ReadBorders(string text)
    {
        float[] n = ReadNumbers(text, 1, 4);
        // "10 4" means 10 for left and right, 4 for top and bottom. Three numbers pass the range
        // check above and are refused here.
        return n.Length switch
        {
            1 => new Borders(n[0], n[0], n[0], n[0]),
            2 => new Borders(n[0], n[1], n[0], n[1]),
            4 => new Borders(n[0], n[1], n[2], n[3]),
            _ => throw new FormatException("one, two (sides, ends) or four (left, top, right, bottom) numbers"),
        };
    }

    /// <summary>Items are separated by semicolons, or by commas if there are none.</summary>
    static IList ReadList(Type type, Type item, string text)
    {
        // One semicolon anywhere makes commas part of the items, so a list of int lists can be
        // written "1,2;3,4": the items "1,2" and "3,4" are then split at their commas. A separator
        // at the end adds no item, and empty text gives an empty list.
        string[] parts = text.Split(text.Contains(';') ? ';' : ',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var list = MakeList(type, item, parts.Length);
        for (int i = 0; i < parts.Length; i++)
        {
            // An array has a fixed size and throws on Add, while a new List has no index to assign
            // yet.
            object value = Read(item, parts[i]);
            if (type.IsArray) list[i] = value;
            else list.Add(value);
        }
        return list;
    }

    /// <summary>The values of a record stand one after another in the order of its fields.</summary>
    static object ReadRecord(Type type, string text)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The first public constructor with as many parameters as there are words wins, whatever
        // their types. Each parameter gets a single word, so a Vector2 among them can only be
        // written as one number for both axes.
        var constructor = type.GetConstructors().FirstOrDefault(c => c.GetParameters().Length == parts.Length && parts.Length > 0);
        if (constructor is not null) return constructor.Invoke([.. constructor.GetParameters().Select((p, i) => Read(p.ParameterType, parts[i]))]);

        var fields = type.GetFields(own);
        // Without such a constructor the words fill fields, private ones included. Fewer words
        // than fields are allowed, and the remaining fields keep what the parameterless
        // constructor gave them; empty text sets none.
        if (parts.Length > fields.Length || type.GetConstructor([]) is null) throw new FormatException($"up to {fields.Length} values for {type.Name}");
        // Kept as object so that, for a struct, each SetValue writes into this same box and not
        // into a copy.
        object record = Activator.CreateInstance(type)!;
        for (int i = 0; i < parts.Length; i++) fields[i].SetValue(record, Read(fields[i].FieldType, parts[i]));
        return record;
    }
}
