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
    IReadOnlyDictionary<string, OrderedDictionary<string, string>>? allTexts;

    public Content(ServerSettings settings)
    {
        folder = settings.ContentFolder;
        string tables = Path.Combine(folder, "tables");
        var reading = Task.Run(() => (HashOf(TextPath), TextFolder.ReadAll(TextPath)));
        var join = () => TableFolder.JoinBytes(tables);
        var document = join();
        Tables = SpecTables.Read(document, refusesUnknownColumns: true);
        if (settings.Clock.GetUtcNow() is var now && EventYears.AreOver(Tables, now))
        {
            join = () => Encoding.UTF8.GetBytes(EventYears.Renew(TableFolder.Join(tables), now));
            document = join();
            Tables = SpecTables.Read(document);
        }
        GameData = new Download(SHA256.HashData(document), () =>
        {
            var again = join();
            return (SHA256.HashData(again), again);
        });
        if (settings.ChecksTables) CheckOnce(settings.DataFolder);
        (byte[] hash, allTexts) = reading.GetAwaiter().GetResult();
        Localization = new Download(hash, () => (HashOf(TextPath), Encoding.UTF8.GetBytes(TextFolder.Join(TakeTexts()))));
        // PERF: only other programs need them, which have to know the port.
        if (settings.Port != 0) Task.Run(() => (GameData.Data, Localization.Data));
    }

    public SpecTables Tables { get; }

    public Download GameData { get; }

    public Download Localization { get; }

    string TextPath => Path.Combine(folder, "texts");

    /// <summary>The texts of all languages, which the server itself doesn't need: a second call reads them again.</summary>
    public IReadOnlyDictionary<string, OrderedDictionary<string, string>> TakeTexts() =>
        Interlocked.Exchange(ref allTexts, null) ?? TextFolder.ReadAll(TextPath);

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
        return texts.GetOrAdd(column, name => TextFolder.Read(TextPath, name)).GetValueOrDefault(key) ?? key;
    }

    static byte[] HashOf(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string file in Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(folder, file)));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return hash.GetHashAndReset();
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

/// <summary>A document in download format (Base64 of GZip), made at the first request, with a version derived from its content.</summary>
sealed class Download
{
    readonly Lazy<byte[]> packed;

    public Download(byte[] hash, Func<(byte[] Hash, ArraySegment<byte> Document)> read)
    {
        // Clients cache by version, and use 0 for "nothing cached".
        Version = Math.Max(1, BinaryPrimitives.ReadInt32LittleEndian(hash) & int.MaxValue);
        packed = new(() => read() is var (now, document) && now.AsSpan().SequenceEqual(hash) ? GzipText.Compress(document)
            : throw new InvalidDataException("The tables or texts have changed since the server was started. Start it again."));
    }

    public int Version { get; }

    public string Data => Convert.ToBase64String(packed.Value);
}
