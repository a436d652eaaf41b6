namespace Thornvale.Game.App;

public enum eBgmPlayType
{
    /// <summary>Leaves a track alone that is playing already.</summary>
    NORMAL = 0,
    OVERRIDE = 1,
}

/// <summary>The one door to all sound. It is silent yet.</summary>
public sealed partial class SoundManager : GameObjectSingleton<SoundManager>
{
    public static void PlaySFX(SFX sfx, float fixedPitch = 0) => PlaySFX(sfx.ToEnumString(), fixedPitch);

    /// <param name="fixedPitch">0 for the sound's own.</param>
    public static void PlaySFX(string sfx, float fixedPitch = 0) { }

    public static void PlayBGM(BGM bgm, eBgmPlayType type = eBgmPlayType.NORMAL, float startTime = 0) => PlayBGM(bgm.ToEnumString(), type, startTime);

    public static void PlayBGM(string bgm, eBgmPlayType type = eBgmPlayType.NORMAL, float startTime = 0) { }

    /// <summary>Plays a screen's own music, which holds the battle's until <see cref="StopAndPlayPrevUIBGM"/>.</summary>
    public static void PlayUIBGM(string bgm, eBgmPlayType type = eBgmPlayType.NORMAL) { }

    public static void StopAndPlayPrevUIBGM(string bgm) { }

    public static void PlayAMB(SFX sfx) { }

    public static void StopAMB() { }

    public static void PlayClick() => PlaySFX(SFX.sfx_click);

    /// <summary>All but the music of screens.</summary>
    public static void StopAll() { }

    public static void StopBGM(BGM bgm) { }

    public static void StopSFX(SFX sfx) => StopSFX(sfx.ToEnumString());

    public static void StopSFX(string sfx) { }

    public static void StopEnemySFX() { }

    /// <summary>Muffles the battle while something covers it.</summary>
    public static void OnLowpass() { }

    public static void OffLowpass() { }

    public static void BgmPitchUp() { }

    public static void BgmPitchDefault() { }
}
