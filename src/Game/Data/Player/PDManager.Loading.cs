using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.World;

namespace Thornvale.Game.Data.Player;

/// <content>Loading: fetches the records from the server and starts the game's systems.</content>
public sealed partial class PDManager
{
    /// <summary>In dependency order.</summary>
    static readonly Action[] SystemStarts =
    [
        HeroEffectSystem.Init,
        MeditationSystem.Init,
        DungeonSystem.Init,
        GuideMissionSystem.Init,
        QuestSystem.Init,
        EventScheduleSystem.Init,
        ContentUnlockSystem.Init,
        ContentResetSystem.Init,
        FoxGradeSystem.Init,
        AutoSpeechSystem.Init,
        CloverBuffSystem.Init,
        TraitSystem.Init,
        MasterySystem.Init,
        PowerSaveSystem.Init,
        ProductUnlockSystem.Init,
        DispatchSystem.Init,
        SeasonPassSystem.Init,
        DreamSystem.Init,
        GuildChatSystem.Init,
        NewbieSpecialMissionSystem.Init,
        BossRaidSystem.Init,
    ];

    static readonly Action[] SystemEnds =
    [
        MeditationSystem.Clear,
        GuideMissionSystem.Clear,
        QuestSystem.Clear,
        EventScheduleSystem.Clear,
        ProductUnlockSystem.Clear,
        DispatchSystem.Clear,
        SeasonPassSystem.Clear,
    ];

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
    public static bool InitSystems() => Array.TrueForAll(SystemStarts, static start => Guard.Run(start));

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
        var record = SaveFormat.Read(json, playerData.Dic[category].GetType());
        playerData.Replace(category, record ?? throw new InvalidDataException($"The save of {category} is empty."));
    }
}
