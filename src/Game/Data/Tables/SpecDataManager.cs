using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Loads the game data at start-up and holds it for the run. Query it through <see cref="SpecCall"/>.</summary>
[GeneratorSpecDataManager(EnumSpecDataManagerType.JSON_READER)]
public partial class SpecDataManager : GameObjectSingleton<SpecDataManager>, ISpecDataManager
{
    readonly MySpecDataManager tables;
    Dictionary<eItemMainType, IReadOnlyList<SpecItem>> _dicItemByCategory = [];
    Dictionary<string, int> optionData = [];
    bool isInitialized;

    static SpecDataManager() => StaticState.ResetBy(() => CurCashedSpecVersion = CurCashedLocalizeVersion = 0);

    public SpecDataManager() => tables = new Tables(this);

    /// <summary>The version of the data now loaded, 0 before.</summary>
    public static int CurCashedSpecVersion { get; private set; }

    /// <summary>Tables, options and texts can be read.</summary>
    public static bool Initialized => Instance is { isInitialized: true };

    public ISpecSource? Source { get; set; }

    /// <summary>Null unless the server runs in this process.</summary>
    public NearGameData? Near { get; set; }

    public bool IsLoaded => tables.IsLoaded;

    /// <summary>The items of each main type but NONE, in document order.</summary>
    public IReadOnlyDictionary<eItemMainType, IReadOnlyList<SpecItem>> DicItemByCategory => _dicItemByCategory;

    /// <summary>Loads the document of the announced version, and downloads it if need be.</summary>
    public async GameTask<bool> LoadSpecData()
    {
        if (Near is { } near && near.Version == Source!.SpecVersion) tables.Load(near.Tables);
        else if (await Source!.GetSpecDataAsync() is not { Length: > 0 } json || !Load(json)) return false;

        CreateAdditionalData();
        CurCashedSpecVersion = Source.SpecVersion;
        return true;
    }

    public bool Load(string json) => tables.Load(json);

    /// <inheritdoc cref="MySpecDataManager.Load(InnerDatas)"/>
    public void Load(InnerDatas document) => tables.Load(document);

    public bool LoadFromResource() => tables.LoadFromResource();

    /// <summary>Indexes the options and the texts. Call after both documents are loaded.</summary>
    public bool Init()
    {
        optionData = SpecContentsOption.All.ToDictionary(option => option.key!, option => option.value);
        CreateLocalizeDic();
        isInitialized = true;
        return true;
    }

    public int GetOption(eOption option) => optionData[option.ToEnumString()];

    public bool HasOption(eOption option) => optionData.ContainsKey(option.ToEnumString());

    public void CreateAdditionalData()
    {
        var items = SpecItem.All.ToLookup(item => item.main_type);
        _dicItemByCategory = Enum.GetValues<eItemMainType>()
            .Where(type => type != eItemMainType.NONE)
            .ToDictionary(type => type, IReadOnlyList<SpecItem> (type) => [.. items[type]]);
    }

    /// <inheritdoc cref="MySpecDataManager.OnLoad"/>
    protected virtual void OnLoad() { }

    sealed class Tables(SpecDataManager owner) : MySpecDataManager
    {
        protected override void OnLoad() => owner.OnLoad();
    }
}
