namespace Thornvale.Game.App;

/// <summary>The root of the game scene: the battle mode, and what the whole game must know of it. No mode can be entered yet.</summary>
public sealed partial class InGameManager : GameObjectSingleton<InGameManager>
{
    static InGameManager() => StaticState.ResetBy(Reset);

    /// <summary>DREAM while the dream mode is played; the player's data are then the dream's.</summary>
    public static eGameTheme Theme { get; set; }

    /// <summary>From the end of the first mode's entry on.</summary>
    public static bool IsInitialized { get; set; }

    /// <summary>From the wish to change the mode until the new one has been entered.</summary>
    public static bool isChaingingBattleMode { get; set; }

    /// <summary>In modes that fight with the battle presets.</summary>
    public static bool IsUsePresetBattleMode { get; set; }

    /// <summary>The stage was entered from the dream, so its start must set up the game systems anew.</summary>
    public static bool IsNeedResetSystem { get; set; }

    public static eBattleMode BattleMode { get; private set; }

    public static Callbacks OnBattleModeChanged { get; set; } = new();

    /// <summary>Ends the battle, fades out, enters the mode and fades in.</summary>
    public static void ChangeBattleMode(eBattleMode mode) { }

    /// <summary>Charges the hero's guardian, if there is a hero and he has one.</summary>
    public static void AddGuardianGauge(float addGauge) { }

    /// <summary>Opens a bottom tab after the next change of the mode.</summary>
    public static void AddReservedTabQueue(eTabMenuType tabType) { }

    /// <summary>Opens a popup after the next change of the mode.</summary>
    public static void AddReservedPopupQueue(ePopupType popupType) { }

    static void Reset()
    {
        Theme = eGameTheme.NORMAL;
        BattleMode = eBattleMode.STAGE;
        IsInitialized = isChaingingBattleMode = IsUsePresetBattleMode = IsNeedResetSystem = false;
        OnBattleModeChanged.Clear();
    }
}
