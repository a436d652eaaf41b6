namespace Thornvale.Game.Ui.Options;

/// <summary>The page of settings. Each acts at once and stays on this device.</summary>
public sealed class PopupOptionGameSetting : Component
{
    const string GuardianKey = "OPTION_GUARDIAN_EFFECT_SIMPLIFICATION", ShakeKey = "CAM_SHAKE_LEVEL";
    const int StrongestShake = 3;

    static readonly Dictionary<ePopupOptionType, (Func<bool> IsOn, Action<bool> Turn)> switches = new()
    {
        [ePopupOptionType.VOLUME_BGM] = Volume(SoundManager.GetBGMVolume, SoundManager.SetBGMVolume),
        [ePopupOptionType.VOLUME_SFX] = Volume(SoundManager.GetSFXVolume, SoundManager.SetSFXVolume),
        [ePopupOptionType.VOLUME_VOX] = Volume(SoundManager.GetVoxVolume, SoundManager.SetVoxVolume),
        [ePopupOptionType.EFFECT_SIMPLIFICATION] = (() => PowerSaveSystem.useSimplification, on => PowerSaveSystem.useSimplification = on),
        [ePopupOptionType.GUARDIAN_EFFECT_SIMPLIFICATION] = (IsGuardianEffectSimplificated, on => Preferences.Set(GuardianKey, on ? 1 : 0)),
        [ePopupOptionType.AUTO_SLEEP] = (() => PowerSaveSystem.useAutoPowerSave, on => PowerSaveSystem.useAutoPowerSave = on),
        [ePopupOptionType.PUSH] = (() => LocalNotificationManager.IsLocalPushOn, on => LocalNotificationManager.IsLocalPushOn = on),
    };

    List<PopupOptionButton> listOptionButton = null!;
    Slider masterVolumeGauge = null!;
    SceneObject goVolumeOn = null!, goVolumeOff = null!;
    TabGroup camShakeGauge = null!, language = null!;

    /// <summary>From 0 for never to 3.</summary>
    public static int CamShakeLevel => Preferences.GetInt(ShakeKey, StrongestShake);

    /// <summary>The guardians' skills leave the camera alone.</summary>
    public static bool IsGuardianEffectSimplificated() => Preferences.GetInt(GuardianKey) == 1;

    /// <summary>Shows what is stored.</summary>
    public void Init()
    {
        foreach (var button in listOptionButton) button.SetButtonActive(switches[button.OptionType].IsOn());
        masterVolumeGauge.Value = SoundManager.GetMasterVolume();
        ShowSpeaker();
        camShakeGauge.SelectQuietly(CamShakeLevel);

        // A language that would only bring English texts is no choice.
        foreach (var tab in language.Tabs)
            tab.Object.SetActive((eLanguage)tab.Number == LanguageManager.language || LanguageManager.IsTranslated((eLanguage)tab.Number));
        language.SelectQuietly((int)LanguageManager.language);
    }

    protected override void Created()
    {
        foreach (var button in listOptionButton) button.OnClicked = ApplyOption;
    }

    static void ApplyOption(PopupOptionButton button) => switches[button.OptionType].Turn(button.IsActive);

    void OnSliderChanged(float volume)
    {
        SoundManager.SetMasterVolume(volume, isChangePrefs: true);
        ShowSpeaker();
    }

    void OnShakeChosen(int level) => Preferences.Set(ShakeKey, level);

    void OnLanguageChosen(int chosen) => LanguageManager.ChangeLanguage((eLanguage)chosen);

    void ShowSpeaker()
    {
        goVolumeOn.SetActive(masterVolumeGauge.Value > 0);
        goVolumeOff.SetActive(masterVolumeGauge.Value == 0);
    }

    static (Func<bool>, Action<bool>) Volume(Func<float> get, Action<float> set) => (() => get() >= 1, on => set(on ? 1 : 0));
}
