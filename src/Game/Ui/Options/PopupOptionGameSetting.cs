/*
 * Connects the controls of the game settings page to the stored settings. Init gives the controls
 * ApplyOption as their callback and then shows the stored values. When the player changes a
 * control, it reports only its option type, and ApplyOption reads the new value back from that
 * control and writes it.
 */
namespace Thornvale.Game.Ui.Options;

/// <summary>The game settings page. Each setting applies immediately and is stored on this device.</summary>
public sealed class PopupOptionGameSetting : Component
{
    /// <summary>
    /// Pairs the reader and writer of each on/off option. InitOptionView looks up each button here
    /// without a check, so a button whose type has no entry throws.
    /// </summary>
    static readonly Dictionary<ePopupOptionType, (Func<bool> IsOn, Action<bool> Turn)> switches = new()
    {
        [ePopupOptionType.VOLUME_BGM] = Volume(SoundManager.GetBGMVolume, SoundManager.SetBGMVolume),
        [ePopupOptionType.VOLUME_SFX] = Volume(SoundManager.GetSFXVolume, SoundManager.SetSFXVolume),
        [ePopupOptionType.VOLUME_VOX] = Volume(SoundManager.GetVoxVolume, SoundManager.SetVoxVolume),
        [ePopupOptionType.EFFECT_SIMPLIFICATION] = (() => PowerSaveSystem.useSimplification, on => PowerSaveSystem.useSimplification = on),
        [ePopupOptionType.GUARDIAN_EFFECT_SIMPLIFICATION] = (IsGuardianEffectSimplificated, on => PlayerSettings.HasCalmGuardians.Value = on),
        [ePopupOptionType.AUTO_SLEEP] = (() => PowerSaveSystem.useAutoPowerSave, on => PowerSaveSystem.useAutoPowerSave = on),
        [ePopupOptionType.PUSH] = (() => LocalNotificationManager.IsLocalPushOn, on => LocalNotificationManager.IsLocalPushOn = on),
    };

    List<PopupOptionButton> listOptionButton = null!;
    PopupOptionMasterVolumeGauge masterVolumeGauge = null!;
    PopupOptionCamShakeGauge camShakeGauge = null!;
    PopupOptionLanguage language = null!;

    /// <summary>From 0 (off) to 3.</summary>
    public static int CamShakeLevel => PlayerSettings.CameraShake.Value;

    /// <summary>If true, guardian skills do not tilt the camera.</summary>
    public static bool IsGuardianEffectSimplificated() => PlayerSettings.HasCalmGuardians.Value;

    public void Init()
    {
        // Assigned rather than added, so running Init each time the page is shown does not stack
        // up callbacks.
        foreach (var button in listOptionButton) button.OnClicked = ApplyOption;
        masterVolumeGauge.OnChanged = camShakeGauge.OnChanged = language.OnChanged = ApplyOption;
        InitOptionView();
    }

    /// <summary>Shows the stored values.</summary>
    public void InitOptionView()
    {
        // The buttons are set without raising OnClicked. Otherwise merely opening the page would
        // write back: a volume of 0.5 shows as off and would be stored as 0.
        foreach (var button in listOptionButton) button.SetButtonActive(switches[button.OptionType].IsOn());
        masterVolumeGauge.SetValue(SoundManager.GetMasterVolume());
        camShakeGauge.InitLevel(CamShakeLevel);
        language.Init();
    }

    /// <summary>Stores and applies the value that the control of an option shows.</summary>
    public void ApplyOption(ePopupOptionType type)
    {
        // The gauges and the language have their own value types and are handled one by one. The
        // rest are looked up among the buttons, and a type without a button is ignored.
        if (type == ePopupOptionType.VOLUME_MASTER) SoundManager.SetMasterVolume(masterVolumeGauge.curValue, isChangePrefs: true);
        else if (type == ePopupOptionType.CAM_SHAKE) PlayerSettings.CameraShake.Value = camShakeGauge.Level;
        else if (type == ePopupOptionType.LANGUAGE) LanguageManager.ChangeLanguage(language.CurLanugage);
        else if (listOptionButton.Find(button => button.OptionType == type) is { } button) switches[type].Turn(button.IsActive);
    }

    /// <summary>
    /// Turns a volume into a switch: only 1 or more reads as on, so 0.5 reads as off. Turning it
    /// writes exactly 1 or 0.
    /// </summary>
    static (Func<bool>, Action<bool>) Volume(Func<float> get, Action<float> set) => (() => get() >= 1, on => set(on ? 1 : 0));
}
