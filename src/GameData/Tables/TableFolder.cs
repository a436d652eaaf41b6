using System.Text;

namespace Thornvale.GameData.Tables;

/// <summary>A folder with one JSON file per table, named after it and holding its array of rows.</summary>
public static class TableFolder
{
    static ReadOnlySpan<byte> End => "\n}"u8;

    /// <summary>The game data document as one text.</summary>
    public static string Join(string folder) => Encoding.UTF8.GetString(JoinBytes(folder));

    /// <summary>The document in UTF-8, which avoids a copy of several megabytes.</summary>
    public static ArraySegment<byte> JoinBytes(string folder)
    {
        var tables = SpecColumns.Of(typeof(InnerDatas)).Select(list => list.Name).ToArray();
        var files = Directory.GetFiles(folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).ToArray();
        Refuse(folder, "lacks", tables.Except(files));
        Refuse(folder, $"holds files that {nameof(InnerDatas)} does not list:", files.Except(tables));

        var parts = Array.ConvertAll(tables, table =>
            (Head: Encoding.UTF8.GetBytes($"{(table == tables[0] ? '{' : ',')}\n\"{table}\": "), File: new FileInfo(Path.Combine(folder, table + ".json"))));
        using var document = new MemoryStream(parts.Sum(static part => part.Head.Length + (int)part.File.Length) + End.Length);
        foreach (var (head, file) in parts)
        {
            document.Write(head);
            using var rows = file.OpenRead();
            // Skips a byte order mark, which is invalid in the middle of the document.
            rows.Position = rows.ReadByte() == Encoding.UTF8.Preamble[0] ? Encoding.UTF8.Preamble.Length : 0;
            rows.CopyTo(document);
        }
        document.Write(End);
        return new(document.GetBuffer(), 0, (int)document.Length);
    }

    static void Refuse(string folder, string fault, IEnumerable<string> tables)
    {
        string names = string.Join(", ", tables);
        if (names.Length > 0) throw new InvalidDataException($"{folder} {fault} {names}.");
    }
}
