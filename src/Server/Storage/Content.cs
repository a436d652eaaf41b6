using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Thornvale.GameData.Rules;
using Thornvale.GameData.Tables;
using Thornvale.Server.Hosting;

namespace Thornvale.Server.Storage;

/// <summary>The game tables and texts. Served to clients, and the source of all prices and rewards.</summary>
sealed class Content
{
    readonly string folder;
    readonly ConcurrentDictionary<string, OrderedDictionary<string, string>> texts = new();

    public Content(ServerSettings settings)
    {
        folder = settings.ContentFolder;
        // Joining the texts takes longer than reading the tables, and the server's start waits for both.
        var localization = Task.Run(() => new Download(Encoding.UTF8.GetBytes(TextFolder.Join(Path.Combine(settings.ContentFolder, "texts")))));
        var tables = TableFolder.JoinBytes(Path.Combine(settings.ContentFolder, "tables"));
        Tables = SpecTables.Read(tables, refusesUnknownColumns: true);
        if (EventYears.AreOver(Tables, settings.Clock.GetUtcNow()))
        {
            tables = Encoding.UTF8.GetBytes(EventYears.Renew(Encoding.UTF8.GetString(tables), settings.Clock.GetUtcNow()));
            Tables = SpecTables.Read(tables);
        }
        GameData = new Download(tables);
        if (settings.ChecksTables) CheckOnce(settings.DataFolder);
        Localization = localization.GetAwaiter().GetResult();
    }

    public SpecTables Tables { get; }

    public Download GameData { get; }

    public Download Localization { get; }

    /// <summary>A file of the content folder, or null if there is none.</summary>
    public string? ReadOptional(string name) => Path.Combine(folder, name) is var file && File.Exists(file) ? File.ReadAllText(file) : null;

    public int Option(eOption option) => Tables.SpecContentsOption.Get(option.ToString())?.value ?? 0;

    /// <summary>Order of the last main stage.</summary>
    public int LastStage => Tables.SpecStage.Rows(static row => row.stage_type, eStageType.NORMAL)[^1].stage_order;

    /// <summary>Refuses a sweep of more runs than the game offers at once.</summary>
    public void CheckRuns(int runs)
    {
        if (runs < 1 || runs > Math.Max(1, Option(eOption.SWEEP_MAX_COUNT_ONCE))) throw new Refusal(GameErrorCodes.OutOfSweepCount);
    }

    /// <param name="language">A language column such as "EN", case-insensitive. Unknown languages fall back to English.</param>
    public string Text(string key, string language)
    {
        string column = language.ToLowerInvariant();
        if (!TextFolder.Languages.Contains(column)) column = TextFolder.Source;
        // PERF: only the languages that are asked for are kept in memory.
        return texts.GetOrAdd(column, name => TextFolder.Read(Path.Combine(folder, "texts"), name)).GetValueOrDefault(key) ?? key;
    }

    // PERF: validation takes as long as reading the tables, so a version that has passed is not validated again.
    void CheckOnce(string dataFolder)
    {
        string note = Path.Combine(dataFolder, "checked_tables.txt"), version = $"{GameData.Version}";
        if (File.Exists(note) && File.ReadAllText(note) == version) return;

        DataRules.Demand(Tables);
        DatabaseFile.CreateFolder(dataFolder);
        File.WriteAllText(note, version);
    }
}

static class ContentExtensions
{
    /// <summary>Returns the row with this id, or refuses the call.</summary>
    public static TRow Require<TRow>(this ISpecData<int, TRow> table, int id, GameErrorCodes refusal = GameErrorCodes.InvalidSituation) =>
        id != 0 && table.Get(id) is { } row ? row : throw new Refusal(refusal);
}

/// <summary>A document in download format (Base64 of GZip), with a version derived from its content.</summary>
sealed class Download
{
    readonly Lazy<byte[]> packed;

    public Download(ArraySegment<byte> bytes)
    {
        // Clients cache by version, and use 0 for "nothing cached".
        Version = Math.Max(1, BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(bytes)) & int.MaxValue);
        packed = new(() => GzipText.Compress(bytes));
        Task.Run(() => packed.Value); // PERF: compress in advance, so that the first client doesn't wait.
    }

    public int Version { get; }

    public string Data => Convert.ToBase64String(packed.Value);
}
