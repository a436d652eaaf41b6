using JetBrains.Annotations;

namespace Thornvale.Game.Services;

public enum eBgmPlayType
{
    /// <summary>Does not restart a track that is already playing.</summary>
    NORMAL = 0,
    OVERRIDE = 1,
}

/// <summary>
/// Plays all music and sounds. While a screen plays its own music, battle audio is muted; the battle music resumes when the last such
/// screen closes.
/// </summary>
public sealed class SoundManager : GameObjectSingleton<SoundManager>
{
    const float Muffled = 500, HighPitch = 1.3f, LowpassSeconds = 1;
    const string LowpassTween = "Lowpass", Music = "BGM", ScreenMusic = "BGM_UI", ScreenSounds = "SFX_UI", EnemySounds = "SFX_ENEMY";

    static readonly Setting<float> masterVolume = new("OPTION_VOLUME_MASTER", 1), musicVolume = new("OPTION_VOLUME_BGM", 1);
    static readonly Setting<float> soundVolume = new("OPTION_VOLUME_SFX", 1), voiceVolume = new("OPTION_VOLUME_VOX", 1);

    static readonly string[] sfxGroup = ["SFX", "SFX_Common", EnemySounds, "SFX_SKILL", "AMB", ScreenSounds];
    static readonly string[] voxGroup = ["VOX", "VOX_HERO"];

    /// <summary>Screen music in starting order; only the last track is playing.</summary>
    static readonly List<(string Id, Sound Sound)> ListUIBgmStack = [];

    static eSoundMode soundMode;

    static SoundManager() => StaticState.ResetBy(Reset);

    /// <summary>While a screen plays its own music (UI_INTENSE), only interface sounds are heard with it.</summary>
    public enum eSoundMode { NORMAL = 0, UI_INTENSE = 1 }

    public static bool IsLowPassFilterOn { get; private set; }

    static SoundPlayer Player => Loop.Current.Sounds;

    static bool IsScreenMusicPlaying => ListUIBgmStack.Count > 0;

    public static void PlaySFX(SFX sfx, float fixedPitch = 0)
    {
        if (sfx != SFX.None) PlaySFX(sfx.ToEnumString(), fixedPitch);
    }

    /// <param name="fixedPitch">0 keeps the sound's own pitch.</param>
    public static void PlaySFX(string sfx, float fixedPitch = 0)
    {
        var sound = Player.Play(sfx);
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
        if (type == eBgmPlayType.OVERRIDE || Player.Music.Id != bgm) Player.PlayMusic(bgm, startTime);
    }

    /// <summary>Starts at the section after the one last played, because stages are shorter than their tracks.</summary>
    public static void ContinueBGM(string bgm) => PlayBGM(bgm, startTime: Player.NextPartOf(bgm));

    /// <summary>
    /// Plays a screen's own music until <see cref="StopAndPlayPrevUIBGM"/>. Like the battle's it starts at its next section, since most screens
    /// are closed soon.
    /// </summary>
    public static void PlayUIBGM(string bgm, eBgmPlayType type = eBgmPlayType.NORMAL)
    {
        if (type != eBgmPlayType.OVERRIDE && Player.IsPlaying(bgm)) return;
        foreach (var (_, sound) in ListUIBgmStack) sound.Pause();
        SetSoundMode(eSoundMode.UI_INTENSE);
        ListUIBgmStack.Add((bgm, Player.Play(bgm, Player.NextPartOf(bgm))));
    }

    /// <summary>Stops a screen's music and resumes the previous screen's, or the battle's.</summary>
    public static void StopAndPlayPrevUIBGM(string bgm)
    {
        ListUIBgmStack.RemoveAll(entry => entry.Id == bgm);
        Player.Stop(bgm);
        if (IsScreenMusicPlaying) ListUIBgmStack[^1].Sound.Resume();
        else SetSoundMode(eSoundMode.NORMAL);
    }

    public static void SetSoundMode(eSoundMode mode)
    {
        soundMode = mode;
        if (mode == eSoundMode.UI_INTENSE)
        {
            Player[Music].Pause();
        }
        else
        {
            Player[ScreenMusic].Stop();
            Player[Music].Resume();
        }
        ApplyVolumes();
    }

    /// <summary>Returns null for an unknown sound.</summary>
    public static string? GetBGMCategory(string bgm) => Player.Find(bgm)?.Category;

    public static void PlayAMB(SFX sfx) => PlayAMB(sfx.ToEnumString());

    public static void PlayAMB(string sfx) => Player.PlayAmbience(sfx);

    public static void StopAMB() => Player.Ambience.Stop();

    /// <summary>Stops everything except screen music.</summary>
    public static void StopAll()
    {
        Player[Music].Stop();
        foreach (string category in sfxGroup) Player[category].Stop();
        foreach (string category in voxGroup) Player[category].Stop();
    }

    public static void StopBGM(BGM bgm) => StopBGM(bgm.ToEnumString());

    public static void StopBGM(string bgm) => Player.Stop(bgm);

    public static void StopSFX(SFX sfx) => StopSFX(sfx.ToEnumString());

    public static void StopSFX(string sfx) => Player.Stop(sfx);

    public static void StopEnemySFX() => Player[EnemySounds].Stop();

    public static float GetMasterVolume() => masterVolume.Value;
    public static float GetBGMVolume() => musicVolume.Value;
    public static float GetSFXVolume() => soundVolume.Value;
    public static float GetVoxVolume() => voiceVolume.Value;

    /// <param name="isChangePrefs">Whether the volume is also stored.</param>
    public static void SetMasterVolume(float volume, bool isChangePrefs)
    {
        Player.Volume = volume;
        if (isChangePrefs) masterVolume.Value = volume;
    }

    public static void SetBGMVolume(float volume) => SetVolume(musicVolume, volume);
    public static void SetSFXVolume(float volume) => SetVolume(soundVolume, volume);
    public static void SetVoxVolume(float volume) => SetVolume(voiceVolume, volume);

    /// <summary>Muffles the battle while something covers it.</summary>
    public static void OnLowpass() => TurnLowpass(isOn: true);

    public static void OffLowpass() => TurnLowpass(isOn: false);

    /// <summary>Used during a boss's break phase.</summary>
    public static void BgmPitchUp() => Player.MusicPitch = HighPitch;

    public static void BgmPitchDefault() => Player.MusicPitch = 1;

    protected override void Start()
    {
        SetMasterVolume(GetMasterVolume(), isChangePrefs: false);
        ApplyVolumes();
    }

    static void SetVolume(Setting<float> setting, float volume)
    {
        setting.Value = volume;
        ApplyVolumes();
    }

    static void ApplyVolumes()
    {
        float battle = soundMode == eSoundMode.UI_INTENSE ? 0 : 1;
        Player[Music].Volume = GetBGMVolume() * battle;
        Player[ScreenMusic].Volume = GetBGMVolume() * (1 - battle);
        foreach (string category in sfxGroup) Player[category].Volume = GetSFXVolume() * (category == ScreenSounds ? 1 : battle);
        foreach (string category in voxGroup) Player[category].Volume = GetVoxVolume() * battle;
    }

    static void TurnLowpass(bool isOn)
    {
        IsLowPassFilterOn = isOn;
        Tweens.Number(Player, Player.LowPass, isOn ? Muffled : SoundPlayer.Open, LowpassSeconds, static (player, hertz) => player.LowPass = hertz).Replaces(LowpassTween).RealTime();
    }

    static void Reset()
    {
        (IsLowPassFilterOn, soundMode) = (false, eSoundMode.NORMAL);
        ListUIBgmStack.Clear();
    }
}

/// <summary>Plays sounds on behalf of templates and motions.</summary>
[PublicAPI]
public sealed class SoundObject : Component
{
    public void PlayBGM(BGM bgm) => SoundManager.PlayBGM(bgm);
    public void PlaySFX(SFX sfx) => SoundManager.PlaySFX(sfx);
}
