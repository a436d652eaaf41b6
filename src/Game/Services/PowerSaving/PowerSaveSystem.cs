using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Game.Services;

/// <summary>What is not drawn; each level includes the lower ones.</summary>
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

/// <summary>Switches off the cameras that popups and tabs cover, and opens the power-save screen after a period without input.</summary>
public static class PowerSaveSystem
{
    /// <summary>The battle stays visible this long, for opening animations.</summary>
    const float CoverSeconds = .8f;

    const int SavingRate = 30;

    static readonly Setting<bool> autoSleep = new("AUTO_SLEEP", true), simplification = new("EFFECT_SIMPLIFICATION", false);

    static readonly HashSet<ePopupType> listIgnore_Def =
    [
        ePopupType.TOAST, ePopupType.HERO_TOTAL_POWER, ePopupType.ISLAND_ALARM, ePopupType.UNDER_MAINTENANCE, ePopupType.UPDATE_FORCE,
        ePopupType.UPDATE_OPTIONAL, ePopupType.LOADING, ePopupType.NETWORK_ERROR, ePopupType.NICKNAME, ePopupType.COMMON,
        ePopupType.GUEST_LOGIN_CONFIRM, ePopupType.REVIEW, ePopupType.LEVELUP,
    ];

    /// <summary>Full-screen popups.</summary>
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

    /// <summary>Raised when the cameras must apply a level.</summary>
    public static Callbacks<PowerSaveLevel> LevelChanged { get; set; } = new();

    /// <summary>Whether the power-save screen opens automatically.</summary>
    public static bool useAutoPowerSave
    {
        get => autoSleep.Value;
        set
        {
            autoSleep.Value = value;
            Init();
        }
    }

    /// <summary>Whether battle effects are switched off.</summary>
    public static bool useSimplification
    {
        get => simplification.Value;
        set
        {
            simplification.Value = value;
            OnChangedValue();
        }
    }

    /// <summary>The selected bottom tab.</summary>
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

    /// <summary>Restarts the idle count; called on input.</summary>
    public static void ResetAutoPowerSave() => idleTime = 0;

    /// <summary>Called when the power-save screen opens or closes.</summary>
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

    /// <summary>Re-evaluates the level after one of its inputs has changed.</summary>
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

    /// <summary>Forwards battle earnings to the power-save screen while it is open.</summary>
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

    /// <summary>The idle count starts only after the prologue.</summary>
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
