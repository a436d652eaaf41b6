using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using Thornvale.GameData.Rules;
using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;

namespace Thornvale.Server.Storage;

/// <summary>The game data and the texts: handed out to clients, and the source of every price and reward.</summary>
sealed class Content
{
    readonly Lazy<Dictionary<string, JObject>> texts;

    public Content(ServerSettings settings)
    {
        var tables = TableFolder.JoinBytes(Path.Combine(settings.ContentFolder, "tables"));
        string localization = TextFolder.Join(Path.Combine(settings.ContentFolder, "texts"));
        Tables = SpecTables.Read(tables);
        if (EventYears.AreOver(Tables, settings.Clock.GetUtcNow()))
        {
            tables = Encoding.UTF8.GetBytes(EventYears.Renew(Encoding.UTF8.GetString(tables), settings.Clock.GetUtcNow()));
            Tables = SpecTables.Read(tables);
        }
        GameData = new Download(tables);
        if (settings.ChecksTables) CheckOnce(settings.DataFolder);
        Localization = new Download(Encoding.UTF8.GetBytes(localization));
        texts = new(() => JArray.Parse(localization).Cast<JObject>().ToDictionary(row => (string)row["key"]!));
    }

    public SpecTables Tables { get; }

    public Download GameData { get; }

    public Download Localization { get; }

    public int Option(eOption option) => Tables.SpecContentsOption.Get(option.ToString())?.value ?? 0;

    /// <param name="language">A column of the text list in any case, such as "EN"; others read as English.</param>
    public string Text(string key, string language)
    {
        var row = texts.Value.GetValueOrDefault(key);
        return (string?)row?[language.ToLowerInvariant()] ?? (string?)row?["en"] ?? key;
    }

    // PERF: the rules take as long as reading the tables, so a version that has kept them is not asked again at every start.
    void CheckOnce(string dataFolder)
    {
        string note = Path.Combine(dataFolder, "checked_tables.txt"), version = $"{GameData.Version}";
        if (File.Exists(note) && File.ReadAllText(note) == version) return;

        DataRules.Demand(Tables);
        Directory.CreateDirectory(dataFolder);
        File.WriteAllText(note, version);
    }
}

static class ContentExtensions
{
    /// <summary>The row that a request names. One that doesn't exist is refused.</summary>
    public static TRow Require<TRow>(this ISpecData<int, TRow> table, int id, GameErrorCodes refusal = GameErrorCodes.InvalidSituation) =>
        id != 0 && table.Get(id) is { } row ? row : throw new Refusal(refusal);
}

/// <summary>A document as clients take it: GZip in Base64, with a number that changes with the content.</summary>
sealed class Download
{
    readonly Lazy<string> data;

    public Download(ArraySegment<byte> bytes)
    {
        // Clients keep what they have while the number stays; 0 would mean that they have nothing.
        Version = Math.Max(1, BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(bytes)) & int.MaxValue);
        data = new(() => Packed.Pack(bytes));
        Task.Run(() => Data); // the first client would wait for it
    }

    public int Version { get; }

    public string Data => data.Value;
}
