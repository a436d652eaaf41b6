using System.Text;

namespace Thornvale.GameData.Tables;

/// <summary>A folder with one file a table, named like it and holding the array of its rows.</summary>
public static class TableFolder
{
    /// <summary>The game data document as one text.</summary>
    public static string Join(string folder)
    {
        var tables = SpecColumns.Of(typeof(InnerDatas)).Select(list => list.Name).ToArray();
        var files = Directory.GetFiles(folder, "*.json").Select(file => Path.GetFileNameWithoutExtension(file)).ToArray();
        Refuse(folder, "lacks", tables.Except(files));
        Refuse(folder, "holds files of no table:", files.Except(tables));

        var document = new StringBuilder("{");
        foreach (string table in tables)
            document.Append(document.Length > 1 ? ",\n" : "\n").Append('"').Append(table).Append("\": ").Append(File.ReadAllText(Path.Combine(folder, table + ".json")));
        return document.Append("\n}").ToString();
    }

    static void Refuse(string folder, string fault, IEnumerable<string> tables)
    {
        string names = string.Join(", ", tables);
        if (names.Length > 0) throw new InvalidDataException($"{folder} {fault} {names}.");
    }
}
