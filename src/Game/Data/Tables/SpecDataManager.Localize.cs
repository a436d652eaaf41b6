using Newtonsoft.Json;

namespace Thornvale.Game.Data.Tables;

/// <content>All texts, from the server or from the copy of the same version that is kept on the device.</content>
public partial class SpecDataManager
{
    public const string SPEC_LOCALIZE_DATA_CACHING_PATH = "spec_localize.dat";
    public const string SPEC_LOCALIZE_VERSION_CACHING_PATH = "spec_localize_version.dat";

    readonly Dictionary<string, (SpecLocalize[] Rows, string[] Texts)> searches = [];
    readonly HashSet<string> missing = [];
    IReadOnlyList<SpecLocalize> localize = [];
    OrderedDictionary<string, SpecLocalize> _dicLocalize = [];

    /// <summary>The version of the texts now loaded, 0 before.</summary>
    public static int CurCashedLocalizeVersion { get; private set; }

    static QuillfenLocalData Cache => LocalDataManager.Instance!.LocalData;

    public async GameTask<bool> LoadLocalizeData()
    {
        if (Near is null) return LoadLocalizeDataFromCache() || await LoadLocalizeDataFromServer();
        localize = await Near.Texts;
        CurCashedLocalizeVersion = Source!.LocalizationVersion;
        return true;
    }

    public async GameTask<bool> LoadLocalizeDataFromServer()
    {
        string? json = await Source!.GetLocalizationDataAsync();
        if (string.IsNullOrEmpty(json)) return false;

        localize = Read(json) ?? throw new JsonSerializationException("The server's texts are no list.");
        CurCashedLocalizeVersion = Source.LocalizationVersion;
        // The version is written last, so an interrupted write causes another download.
        Cache.Save(json, SPEC_LOCALIZE_DATA_CACHING_PATH);
        Cache.Save(CurCashedLocalizeVersion, SPEC_LOCALIZE_VERSION_CACHING_PATH);
        return true;
    }

    /// <summary>The first of several rows with the same key counts; a row without one is left out.</summary>
    public void CreateLocalizeDic()
    {
        searches.Clear();
        _dicLocalize = new OrderedDictionary<string, SpecLocalize>(localize.Count);
        foreach (var row in localize)
            if (row?.key is { } key) _dicLocalize.TryAdd(key, row);
    }

    public bool HasLocalizeKey(string? localKey) => localKey is not null && _dicLocalize.ContainsKey(localKey);

    /// <summary>The text in the current language; empty for an unknown key.</summary>
    public string GetLocalizeText(string? localKey) =>
        localKey is not null && _dicLocalize.TryGetValue(localKey, out var row) ? LanguageManager.ChooseLocalizeSpecLanguage(row) : "";

    /// <summary>Logs each key once. Before the texts are loaded, labels wait for them.</summary>
    public void ReportMissingText(string key)
    {
        if (_dicLocalize.Count > 0 && missing.Add(key)) Log.Error($"content/texts lacks {key}, or did when the game started.");
    }

    /// <summary>The texts of all keys that contain this one; a single empty one if there are none.</summary>
    public IReadOnlyList<string> GetLocalizeTextInclude(string includeKey)
    {
        // PERF: units pick random lines in the middle of a fight, so each search runs once and its list is reused.
        if (!searches.TryGetValue(includeKey, out var search)) searches[includeKey] = search = Search(includeKey);
        for (int i = 0; i < search.Rows.Length; i++) search.Texts[i] = LanguageManager.ChooseLocalizeSpecLanguage(search.Rows[i]);
        return search.Texts;
    }

    (SpecLocalize[] Rows, string[] Texts) Search(string includeKey)
    {
        SpecLocalize[] rows = [.. _dicLocalize.Where(row => row.Key.Contains(includeKey, StringComparison.Ordinal)).Select(static row => row.Value)];
        if (rows.Length == 0) ReportMissingText(includeKey);
        return (rows, rows.Length > 0 ? new string[rows.Length] : [""]);
    }

    bool LoadLocalizeDataFromCache()
    {
        try
        {
            _ = int.TryParse(Cache.Load<string>(SPEC_LOCALIZE_VERSION_CACHING_PATH), out int version);
            if (version == 0 || version != Source!.LocalizationVersion) return false;
            if (Read(Cache.Load<string>(SPEC_LOCALIZE_DATA_CACHING_PATH) ?? "") is not { } rows) return false;

            localize = rows;
            CurCashedLocalizeVersion = version;
            return true;
        }
        catch (Exception error)
        {
            Log.Warn($"The texts kept on this device can't be read and are downloaded again: {error.Message}");
            return false;
        }
    }

    static List<SpecLocalize>? Read(string json) => JsonConvert.DeserializeObject<List<SpecLocalize>>(json);
}
