using Newtonsoft.Json;

namespace Thornvale.Balance;

/// <summary>The folder of the game's tables: reads what is written by hand, writes what is generated.</summary>
public static class Content
{
    public static string Folder { get; } = Path.Combine(Root(), "content", "tables");

    public static string FileOf(string table) => Path.Combine(Folder, table + ".json");

    /// <summary>The rows of a table, whose file is named after the row class.</summary>
    public static T[] Read<T>()
    {
        string file = FileOf(typeof(T).Name);
        return JsonConvert.DeserializeObject<T[]>(File.ReadAllText(file)) ?? throw new InvalidDataException($"{file} holds no rows.");
    }

    static string Root()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "ThornvaleCrest.slnx")))
                return folder.FullName;
        throw new DirectoryNotFoundException($"{AppContext.BaseDirectory} lies in no copy of the project.");
    }
}
