using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Services;
using Thornvale.Game.World;
using Thornvale.GameData.Tables;

namespace Thornvale.Practice;

/// <summary>Opens the game without a server: a new player on the data of the content folder. Nothing is kept.</summary>
public sealed class Sandbox : ISaveServer, ISpecSource
{
    static readonly Dictionary<string, string> NoParams = [];

    Sandbox() { }

    public bool IsNew => true;
    public int SpecVersion => 1;
    public int LocalizationVersion => 1;

    IReadOnlyDictionary<string, string> ISaveServer.ConfigParams => NoParams;

    /// <summary>The services, the game data and a player. The game scene is the caller's affair.</summary>
    public static PlayerData Start()
    {
        if (SpecDataManager.Instance == null) ServiceRoot.Create();
        _ = new StubServer();
        var practice = new Sandbox();
        var data = SpecDataManager.Instance!;
        data.Source = practice;
        bool isReady = Result(data.LoadSpecData()) && Result(data.LoadLocalizeData()) && data.Init();
        PDManager.Instance!.Server = practice;
        if (!isReady || !Result(PDManager.Instance.SetPlayerData())) throw new InvalidOperationException("The content folder holds no game data.");
        PDManager.InitSystems();
        ScenarioBattleController.PassPrologue();
        return PDManager.Data;
    }

    /// <summary>Makes the hero, until he next enters a battle, as strong against the stage as a new one is against the first.</summary>
    /// <param name="attack">Times that strength.</param>
    /// <param name="health">Times that health.</param>
    public static void MatchStage(double attack = 1, double health = 1)
    {
        const string source = nameof(Sandbox);
        var stage = InGameManager.Battle!.StageData!;
        var stats = InGameManager.Hero!.StatModule;
        stats.RemoveAllModifiersFromSource(source);
        Raise(eStat.atk_power_rate, attack * stage.GetStatMultiplier(eStat.max_hp));
        Raise(eStat.max_hp_rate, health * stage.GetStatMultiplier(eStat.atk_power));

        void Raise(eStat rate, double times) =>
            stats.AddModifier(rate, new StatModifier((times - 1) * 10000, eStatMode.FLAT, eStatLayerOrder.CHEAT, -1), source);
    }

    /// <summary>The hero uses his skills by himself, whether or not the player has got so far.</summary>
    public static void TurnAutoOn()
    {
        PDManager.Data.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.SKILL_AUTO));
        PlayerSettings.AutoBattle.Value = true;
    }

    /// <summary>A fight that goes on as it is: the hero uses his skills among so many of the wave, nobody falls, nothing is saved.</summary>
    public static void Surround(int enemies)
    {
        var battle = InGameManager.Battle!;
        battle.ClearEnemy();
        MatchStage(attack: 1e-4, health: 1e6);
        TurnAutoOn();
        PDManager.SAVE_LOCK = true;
        for (int lack = enemies; lack > 0; lack = enemies - UnitSpawner.ListAlivedEnemy.Count)
            _ = UnitSpawner.SpawnEnemy(default, battle.StageData!.CurWaveSpawn, eUnitSpawnPosType.UNIFORM, limitCount: lack);
    }

    public Task<string?> GetSpecDataAsync() => Task.FromResult<string?>(TableFolder.Join(Loop.Current.Content.PathOf("tables")));
    public Task<string?> GetLocalizationDataAsync() => Task.FromResult<string?>(TextFolder.Join(Loop.Current.Content.PathOf("texts")));
    public GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories) => new(new UserDataLoadResponse());
    public GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType) => new(new UserDataSaveResponse());
    public GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType) => new(new UserDataSaveResponse());

    /// <summary>All that is asked for here is there at once.</summary>
    static bool Result(GameTask<bool> task) => task.GetAwaiter() is { IsCompleted: true } done && done.GetResult();
}
