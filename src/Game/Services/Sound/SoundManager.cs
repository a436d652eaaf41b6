namespace Thornvale.Game.Services;

public enum eBgmPlayType
{
    /// <summary>Leaves a track alone that is playing already.</summary>
    NORMAL = 0,
    OVERRIDE = 1,
}

/// <summary>
/// The one door to all sound. A screen may have music of its own; while it is heard the battle falls silent, and its music goes on
/// where it was when the last such screen has closed.
/// </summary>
public sealed class SoundManager : GameObjectSingleton<SoundManager>
{
    const float Muffled = 500, HighPitch = 1.3f, LowpassSeconds = 1;
    const string LowpassTween = "Lowpass", Music = "BGM", ScreenMusic = "BGM_UI", ScreenSounds = "SFX_UI", EnemySounds = "SFX_ENEMY";
    const string MasterKey = "OPTION_VOLUME_MASTER", MusicKey = "OPTION_VOLUME_BGM", SoundKey = "OPTION_VOLUME_SFX", VoiceKey = "OPTION_VOLUME_VOX";

    static readonly string[] sfxGroup = ["SFX", "SFX_Common", EnemySounds, "SFX_SKILL", "AMB", ScreenSounds];
    static readonly string[] voxGroup = ["VOX", "VOX_HERO"];

    /// <summary>The screens' music in the order in which it started; the last is heard.</summary>
    static readonly List<(string Id, Sound Sound)> ListUIBgmStack = [];

    static eSoundMode soundMode;

    static SoundManager() => StaticState.ResetBy(Reset);

    /// <summary>While a screen plays its own music (UI_INTENSE), only interface sounds are heard with it.</summary>
    public enum eSoundMode { NORMAL = 0, UI_INTENSE = 1 }

    public static bool IsLowPassFilterOn { get; private set; }

    static SoundPlayer Desk => Loop.Current.Sounds;

    static bool IsScreenHeard => ListUIBgmStack.Count > 0;

    public static void PlaySFX(SFX sfx, float fixedPitch = 0)
    {
        if (sfx != SFX.None) PlaySFX(sfx.ToEnumString(), fixedPitch);
    }

    /// <param name="fixedPitch">0 for the sound's own.</param>
    public static void PlaySFX(string sfx, float fixedPitch = 0)
    {
        var sound = Desk.Play(sfx);
        if (fixedPitch != 0) sound.Pitch = fixedPitch;
    }

    public static void PlayClick() => PlaySFX(SFX.sfx_click);

    public static void PlayBGM(BGM bgm, eBgmPlayType type = eBgmPlayType.NORMAL, float startTime = 0)
    {
        if (bgm != BGM.None) PlayBGM(bgm.ToEnumString(), type, startTime);
    }

    /// <param name="startTime">Seconds into the track.</param>
    public static void PlayBGM(string bgm, eBgmPlayType type = eBgmPlayType.NORMAL, float startTime = 0)
    {
        if (type == eBgmPlayType.OVERRIDE || Desk.Music.Id != bgm) Desk.PlayMusic(bgm, startTime);
    }

    /// <summary>Goes on with the part after the one that was heard last: stages are shorter than their tunes.</summary>
    public static void ContinueBGM(string bgm) => PlayBGM(bgm, startTime: Desk.NextPartOf(bgm));

    /// <summary>Plays a screen's own music until <see cref="StopAndPlayPrevUIBGM"/>.</summary>
    public static void PlayUIBGM(string bgm, eBgmPlayType type = eBgmPlayType.NORMAL)
    {
        if (type != eBgmPlayType.OVERRIDE && Desk.IsPlaying(bgm)) return;
        foreach (var (_, sound) in ListUIBgmStack) sound.Pause();
        SetSoundMode(eSoundMode.UI_INTENSE);
        ListUIBgmStack.Add((bgm, Desk.Play(bgm)));
    }

    /// <summary>Goes back to the music of the screen below, or to that of the battle.</summary>
    public static void StopAndPlayPrevUIBGM(string bgm)
    {
        int index = ListUIBgmStack.FindIndex(entry => entry.Id == bgm);
        if (index >= 0) ListUIBgmStack.RemoveAt(index);
        Desk.Stop(bgm);
        if (IsScreenHeard) ListUIBgmStack[^1].Sound.Resume();
        else SetSoundMode(eSoundMode.NORMAL);
    }

    public static void SetSoundMode(eSoundMode mode)
    {
        soundMode = mode;
        if (mode == eSoundMode.UI_INTENSE)
        {
            Desk[Music].Pause();
        }
        else
        {
            Desk[ScreenMusic].Stop();
            Desk[Music].Resume();
        }
        ApplyVolumes();
    }

    /// <summary>None for a sound that doesn't exist.</summary>
    public static string? GetBGMCategory(string bgm) => Desk.CategoryOf(bgm);

    public static void PlayAMB(SFX sfx) => PlayAMB(sfx.ToEnumString());

    public static void PlayAMB(string sfx) => Desk.PlayAmbience(sfx);

    public static void StopAMB() => Desk.Ambience.Stop();

    /// <summary>All but the music of screens.</summary>
    public static void StopAll()
    {
        Desk[Music].Stop();
        foreach (string category in sfxGroup) Desk[category].Stop();
        foreach (string category in voxGroup) Desk[category].Stop();
    }

    public static void StopBGM(BGM bgm) => Desk.Stop(bgm.ToEnumString());

    public static void StopSFX(SFX sfx) => StopSFX(sfx.ToEnumString());

    public static void StopSFX(string sfx) => Desk.Stop(sfx);

    public static void StopEnemySFX() => Desk[EnemySounds].Stop();

    public static float GetMasterVolume() => Preferences.GetFloat(MasterKey, 1);
    public static float GetBGMVolume() => Preferences.GetFloat(MusicKey, 1);
    public static float GetSFXVolume() => Preferences.GetFloat(SoundKey, 1);
    public static float GetVoxVolume() => Preferences.GetFloat(VoiceKey, 1);

    /// <param name="isChangePrefs">Otherwise it holds for the moment only.</param>
    public static void SetMasterVolume(float volume, bool isChangePrefs)
    {
        Desk.Volume = volume;
        if (isChangePrefs) Preferences.Set(MasterKey, volume);
    }

    public static void SetBGMVolume(float volume) => SetVolume(MusicKey, volume);
    public static void SetSFXVolume(float volume) => SetVolume(SoundKey, volume);
    public static void SetVoxVolume(float volume) => SetVolume(VoiceKey, volume);

    /// <summary>Muffles the battle while something covers it.</summary>
    public static void OnLowpass() => TurnLowpass(isOn: true);

    public static void OffLowpass() => TurnLowpass(isOn: false);

    /// <summary>For the moments in which a boss is broken.</summary>
    public static void BgmPitchUp() => Desk.MusicPitch = HighPitch;

    public static void BgmPitchDefault() => Desk.MusicPitch = 1;

    protected override void Start()
    {
        SetMasterVolume(GetMasterVolume(), isChangePrefs: false);
        ApplyVolumes();
    }

    static void SetVolume(string key, float volume)
    {
        Preferences.Set(key, volume);
        ApplyVolumes();
    }

    static void ApplyVolumes()
    {
        float battle = soundMode == eSoundMode.UI_INTENSE ? 0 : 1;
        Desk[Music].Volume = GetBGMVolume() * battle;
        Desk[ScreenMusic].Volume = GetBGMVolume() * (1 - battle);
        foreach (string category in sfxGroup) Desk[category].Volume = GetSFXVolume() * (category == ScreenSounds ? 1 : battle);
        foreach (string category in voxGroup) Desk[category].Volume = GetVoxVolume() * battle;
    }

    static void TurnLowpass(bool isOn)
    {
        IsLowPassFilterOn = isOn;
        Tweens.Kill(LowpassTween);
        Tweens.Number(Desk, Desk.LowPass, isOn ? Muffled : SoundPlayer.Open, LowpassSeconds, static (desk, hertz) => desk.LowPass = hertz).Id(LowpassTween).RealTime();
    }

    static void Reset()
    {
        (IsLowPassFilterOn, soundMode) = (false, eSoundMode.NORMAL);
        ListUIBgmStack.Clear();
    }
}

/// <summary>Plays sounds on behalf of templates and motions.</summary>
public sealed class SoundObject : Component
{
    public void PlayBGM(BGM bgm) => SoundManager.PlayBGM(bgm);
    public void PlaySFX(SFX sfx) => SoundManager.PlaySFX(sfx);
}
