namespace Thornvale.Game.Data.Player;

/// <content>Loading: fetches the records from the server and starts the game's systems.</content>
public sealed partial class PDManager
{
    /// <summary>Start the game's systems, in dependency order. Handed over when the services are created.</summary>
    public static IReadOnlyList<Action> SystemStarts { get; set; } = [];

    public static IReadOnlyList<Action> SystemEnds { get; set; } = [];

    bool _isInitialized;

    /// <summary>The account was created in this run.</summary>
    public static bool IsNewUser { get; private set; }

    /// <summary>To be set before anything is loaded or saved.</summary>
    public ISaveServer? Server { get; set; }

    /// <summary>Loads and prepares all records. False when they could not be read; nothing is saved then.</summary>
    public async GameTask<bool> SetPlayerData()
    {
        if (!await LoadUserDataAll()) return false;

        if (IsNewUser) playerData.CreatePlayerData();
        playerData.CheckData();
        playerData.InitializeData();
        _isInitialized = true;
        return true;
    }

    /// <summary>Stops at the first system that fails, which the log names.</summary>
    public static bool InitSystems()
    {
        if (SystemStarts.Count == 0) throw new InvalidOperationException("The game's systems have not been handed over.");
        return SystemStarts.All(static start => Guard.Run(start));
    }

    public static void ClearSystem()
    {
        foreach (var end in SystemEnds) Guard.Run(end);
    }

    static void RestartSystems()
    {
        ClearSystem();
        InitSystems();
    }

    public async GameTask<bool> LoadUserDataAll()
    {
        if (Server is not { } server) return false;
        IsNewUser = server.IsNew;
        if (IsNewUser) return true;

        if (await server.RequestLoadPlayerData([.. Enum.GetValues<eUserData>()]) is not { } response) return false;
        var documents = response.UserDataInfos.Where(static info => info.Data is not ("" or "null")).ToList();
        // The player left before the first save and still needs a new player's records.
        IsNewUser = documents.Count == 0;
        return Guard.Run("Reading the player's data", () => documents.ForEach(Read));
    }

    /// <summary>A category without a document keeps its empty record, which its check then completes.</summary>
    void Read(UserDataInfo info)
    {
        var category = Enum.Parse<eUserData>(info.Category);
        string json = StringCompressionHelper.Decompress(info.Data);
        packed[category] = (json, info.Data);
        var record = SaveFormat.Read(json, playerData.Dic[category].GetType());
        playerData.Replace(category, record ?? throw new InvalidDataException($"The save of {category} is empty."));
    }
}
