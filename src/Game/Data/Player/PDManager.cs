using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Data.Player;

/// <summary>Holds the player's data for the whole run: the normal set, and the dream's while it is played.</summary>
public sealed partial class PDManager : GameObjectSingleton<PDManager>
{
    /// <summary>The number of presets stored in each record. They only seed the hero's first preset.</summary>
    public const int PRESET_AMOUNT = 3;

    /// <summary>The number of presets that every player can save.</summary>
    public const int DEFAULT_PRESET_AMOUNT = 3;

    readonly PlayerData playerData = new();
    PlayerData? dreamData;

    static PDManager() => StaticState.ResetBy(Reset);

    /// <summary>DREAM in the dream mode, where <see cref="Data"/> returns the dream's copy of the player data.</summary>
    public static eGameTheme Theme { get; set; }

    /// <summary>The player's data of the theme that is played.</summary>
    public static PlayerData Data
    {
        get
        {
            var own = Own;
            return Theme == eGameTheme.DREAM && own.dreamData is { } dream ? dream : own.playerData;
        }
    }

    /// <summary>The normal data in any theme: the profile, purchases and unlocks.</summary>
    public static PlayerData NormalThemeData => Own.playerData;

    /// <summary>The player's data are loaded and ready.</summary>
    public static bool IsInitialized => Instance is { _isInitialized: true };

    static PDManager Own => Instance ?? throw new InvalidOperationException("There are no player data: the services have not been made.");

    public static PlayerDataDream GetDreamData() => NormalThemeData.Dream;

    /// <summary>
    /// Builds the dream's set of records: its own progress, the shared currencies, and for everything else new-player records that are
    /// never saved. Call after the theme has changed to the dream.
    /// </summary>
    /// <param name="needReset">A new season has begun.</param>
    public static void MakeDreamData(bool needReset)
    {
        var normal = NormalThemeData;
        // The hero's effects are updated once, when the systems restart, not by each new record.
        HeroEffectSystem.UPDATE_LOCK = true;
        // From here on the records must resolve each other through the copy.
        var copy = Own.dreamData = new PlayerData();
        copy.CreatePlayerData();
        if (needReset) normal.Dream.ResetDataAll();

        copy.Replace(eUserData.Currency, normal.Currency);
        foreach (var (category, record) in normal.Dream.Records) copy.Replace(category, record);
        copy.CheckData();
        copy.InitializeData();
        copy.Profile.Nickname = normal.Profile.Nickname;
        // Without it the clock would take every visit for a new day.
        copy.Profile.LastLoginTimeSecond = normal.Profile.LastLoginTimeSecond;
        RestartSystems();
    }

    public static void DeleteDreamData(bool isNeedResetSystem)
    {
        Own.dreamData = null;
        if (isNeedResetSystem) RestartSystems();
    }

    /// <summary>How the dream treats a category: with a record of its own, a temporary one, or the normal one.</summary>
    public static eDreamDataSlotChangeType IsDreamCategorySlot(eUserData type) => type switch
    {
        eUserData.Currency => eDreamDataSlotChangeType.LET_IT_BE,
        eUserData.Stage or eUserData.GuideMission or eUserData.Summon or eUserData.Train or eUserData.Weapon or eUserData.Costume
            or eUserData.Relic or eUserData.DungeonPreset => eDreamDataSlotChangeType.CHANGE,
        _ => eDreamDataSlotChangeType.DELETE,
    };

    protected override void Created()
    {
        base.Created();
        ListenToApplication(Loop.Current.App);
    }

    protected override void Start() => _ = CheckSaveTimer();

    protected override void Destroyed()
    {
        _cts.Cancel();
        base.Destroyed();
    }

    static void Reset()
    {
        IsNewUser = SAVE_LOCK = IsNeedSyncSave = false;
        Theme = eGameTheme.NORMAL;
        LIST_SAVE_REQUEST.Clear();
    }
}
