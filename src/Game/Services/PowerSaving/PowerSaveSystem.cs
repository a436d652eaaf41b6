using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Game.Services;

/// <summary>What need not be drawn, because nobody sees it; each level includes the ones before.</summary>
public enum PowerSaveLevel
{
    None = 0,

    /// <summary>The battle's particle effects.</summary>
    Fx = 1,

    /// <summary>The battle.</summary>
    Main = 2,

    /// <summary>The interface.</summary>
    All = 3,
}

/// <summary>
/// Leaves undrawn what popups and tabs cover, and opens the power-save screen when the player has touched nothing for a while.
/// Popups tell it when they open and close, the bottom tab bar which tab is open.
/// </summary>
public static class PowerSaveSystem
{
    const string AutoSleepKey = "AUTO_SLEEP", SimplificationKey = "EFFECT_SIMPLIFICATION";

    /// <summary>Opening animations need the battle behind them for so long.</summary>
    const float CoverSeconds = .8f;

    const int SavingRate = 30;

    static readonly HashSet<ePopupType> listIgnore_Def =
    [
        ePopupType.TOAST, ePopupType.HERO_TOTAL_POWER, ePopupType.ISLAND_ALARM, ePopupType.UNDER_MAINTENANCE, ePopupType.UPDATE_FORCE,
        ePopupType.UPDATE_OPTIONAL, ePopupType.LOADING, ePopupType.NETWORK_ERROR, ePopupType.NICKNAME, ePopupType.COMMON,
        ePopupType.GUEST_LOGIN_CONFIRM, ePopupType.REVIEW, ePopupType.LEVELUP,
    ];

    /// <summary>Those that fill the screen.</summary>
    static readonly HashSet<ePopupType> listAllOff_Def =
    [
        ePopupType.MEDITATION, ePopupType.MEDITATION_MINIGAME, ePopupType.SUMMON, ePopupType.DUNGEON_GOLD, ePopupType.DUNGEON_GEM,
        ePopupType.DUNGEON_ORB, ePopupType.SKY_ISLAND, ePopupType.DUNGEON_SKILL, ePopupType.DUGNEON_ATTRIBUTE, ePopupType.SUMMON_COSTUME_RESULT,
        ePopupType.CLOVER_BUFF, ePopupType.PASS, ePopupType.SUMMON_COSTUME_PRODUCTION, ePopupType.SUMMON_COSTUME_PRODUCTION_SSS, ePopupType.DISPATCH,
    ];

    static readonly HashSet<ePopupType> open = [];
    static eTabMenuType selectedTab = eTabMenuType.NONE;
    static PowerSaveLevel currLevel, targetLevel;
    static bool isPowerSavingMode;
    static int idleTime;

    static PowerSaveSystem() => StaticState.ResetBy(Reset);

    /// <summary>The cameras follow this.</summary>
    public static Callbacks<PowerSaveLevel> LevelChanged { get; set; } = new();

    /// <summary>The player wants the power-save screen to open by itself.</summary>
    public static bool useAutoPowerSave
    {
        get => Preferences.GetInt(AutoSleepKey, 1) == 1;
        set
        {
            Preferences.Set(AutoSleepKey, value ? 1 : 0);
            Init();
        }
    }

    /// <summary>He does without the battle's effects.</summary>
    public static bool useSimplification
    {
        get => Preferences.GetInt(SimplificationKey) == 1;
        set
        {
            Preferences.Set(SimplificationKey, value ? 1 : 0);
            OnChangedValue();
        }
    }

    /// <summary>The tab that is open below.</summary>
    public static eTabMenuType SelectedTab
    {
        get => selectedTab;
        set
        {
            selectedTab = value;
            OnChangedValue();
        }
    }

    public static void Init()
    {
        if (IsPrologueOver) SetUseAutoPowerSave(useAutoPowerSave);
    }

    public static void SetUseAutoPowerSave(bool active)
    {
        idleTime = 0;
        TimeManager.OnTick.Remove(AutoPowerSaveOnTickProgress);
        if (active) TimeManager.OnTick.Add(AutoPowerSaveOnTickProgress);
    }

    /// <summary>The screen is being touched.</summary>
    public static void ResetAutoPowerSave() => idleTime = 0;

    /// <summary>The power-save screen opens or closes.</summary>
    public static void SetPowerSavingMode(bool isActive)
    {
        isPowerSavingMode = isActive;
        Loop.Current.Time.Rate = isActive ? SavingRate : Loop.FramesPerSecond;
        OnChangedValue();
        if (!isActive && useAutoPowerSave) SetUseAutoPowerSave(true);
    }

    public static void AddPopupType(ePopupType popupType)
    {
        if (listIgnore_Def.Contains(popupType)) return;
        open.Add(popupType);
        OnChangedValue();
    }

    public static void RemovePopupType(ePopupType popupType)
    {
        if (listIgnore_Def.Contains(popupType)) return;
        open.Remove(popupType);
        OnChangedValue();
    }

    /// <summary>Something that decides the level may have changed, such as an option.</summary>
    public static void OnChangedValue()
    {
        if (!GetIsGameScene()) return;
        UpdateState();
        UpdateSetting();
    }

    public static bool GetIsGameScene() => GameScenes.IsGame;

    public static void UpdateState() => targetLevel = ChooseLevel();

    /// <summary>Applies the level that <see cref="UpdateState"/> chose: a lower one at once, a higher one after a delay.</summary>
    public static void UpdateSetting()
    {
        var before = currLevel;
        currLevel = targetLevel;
        if (currLevel < before) LevelChanged.Raise(currLevel);
        else if (currLevel > before) UpdateSettingDelay();
    }

    /// <summary>Applies whichever level holds when the delay ends.</summary>
    public static void UpdateSettingDelay() => Tweens.Call(CoverSeconds, static () => LevelChanged.Raise(currLevel));

    /// <summary>The battle earned something while nobody looked.</summary>
    public static void OnCounterChanged(ePowerSaveCounterType type, long value)
    {
        if (PopupManager.IsOpened(ePopupType.POWER_SAVE)) PopupManager.GetPopup<PopupPowerSave>()?.OnCounterChanged(type, value);
    }

    static PowerSaveLevel ChooseLevel()
    {
        if (isPowerSavingMode) return PowerSaveLevel.All;
        if (open.Overlaps(listAllOff_Def) || selectedTab is eTabMenuType.SUMMON or eTabMenuType.SHOP or eTabMenuType.DREAM_SUMMON) return PowerSaveLevel.Main;
        return open.Count > 0 || selectedTab != eTabMenuType.NONE || useSimplification ? PowerSaveLevel.Fx : PowerSaveLevel.None;
    }

    /// <summary>Only the endless stages fight on alone; the story and the dungeons want to be watched.</summary>
    static bool IsPrologueOver => PDManager.Data.Dungeon.ScenarioDungeon.CurStage > 0;

    static void AutoPowerSaveOnTickProgress()
    {
        if (!IsPrologueOver || !InGameManager.IsInitialized || InGameManager.BattleMode != eBattleMode.STAGE)
        {
            idleTime = 0;
            return;
        }

        idleTime++;
        if (idleTime < SpecCall.Option(eOption.POWERSAVE_ACTIVE_TIME) || !useAutoPowerSave || !GetIsGameScene()) return;
        TimeManager.OnTick.Remove(AutoPowerSaveOnTickProgress);
        PopupManager.Show(ePopupType.POWER_SAVE);
    }

    static void Reset()
    {
        open.Clear();
        selectedTab = eTabMenuType.NONE;
        currLevel = targetLevel = PowerSaveLevel.None;
        isPowerSavingMode = false;
        idleTime = 0;
        LevelChanged.Clear();
    }
}
