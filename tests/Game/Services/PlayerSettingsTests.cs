/*
 * Guards the storage format of the player's settings: the key, and the text that stands for each
 * value. Each line runs through CheckAccess, which reads a stored text through the game and then
 * writes the value back. A failure means that settings already stored would no longer be
 * understood.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Tests.Data.Player;
using static Thornvale.Game.Services.PlayerSettings;

namespace Thornvale.Game.Tests.Services;

public sealed class PlayerSettingsTests : GameTest
{
    [Fact]
    public void Settings_keep_the_keys_and_texts_under_which_players_have_stored_them()
    {
        TestPlayer.New();
        Check("Language", "jp", "jp", Language);
        Check("AutoBattle", "1", true, AutoBattle);
        Check("AutoGuardian", "0", false, AutoGuardian);
        // The key differs from the property's name, so renaming the property must leave the key
        // alone.
        Check("GuardianSkillUsedCount", "12", 12, GuardianCalls);
        Check("OPTION_GUARDIAN_EFFECT_SIMPLIFICATION", "1", true, HasCalmGuardians);
        Check("CAM_SHAKE_LEVEL", "0", 0, CameraShake);
        Check("UsedAutoEquip", "1", true, AutoEquipSystem.WasUsed);
        Check("UsedAutoEquipArmor", "1", true, AutoEquipSystem.WasUsedForArmor);

        // Settings without a Setting to hand are checked through the methods or properties that
        // the game uses.
        CheckAccess("OPTION_VOLUME_MASTER", "0.35", .35f, SoundManager.GetMasterVolume, static volume => SoundManager.SetMasterVolume(volume, true));
        CheckAccess("OPTION_VOLUME_BGM", "0", 0, SoundManager.GetBGMVolume, SoundManager.SetBGMVolume);
        CheckAccess("OPTION_VOLUME_SFX", "0", 0, SoundManager.GetSFXVolume, SoundManager.SetSFXVolume);
        CheckAccess("OPTION_VOLUME_VOX", "0", 0, SoundManager.GetVoxVolume, SoundManager.SetVoxVolume);
        CheckAccess("EFFECT_SIMPLIFICATION", "1", true, static () => PowerSaveSystem.useSimplification, static isOn => PowerSaveSystem.useSimplification = isOn);
        CheckAccess("AUTO_SLEEP", "0", false, static () => PowerSaveSystem.useAutoPowerSave, static isOn => PowerSaveSystem.useAutoPowerSave = isOn);
        CheckAccess("OPTION_LOCAL_PUSH", "0", false, static () => LocalNotificationManager.IsLocalPushOn, static isOn => LocalNotificationManager.IsLocalPushOn = isOn);
    }

    /// <summary>
    /// Wraps a Setting as a pair of read and write functions, so both kinds share one check.
    /// </summary>
    void Check<T>(string key, string text, T value, Setting<T> setting) where T : IParsable<T> =>
        CheckAccess(key, text, value, () => setting.Value, next => setting.Value = next);

    void CheckAccess<T>(string key, string text, T value, Func<T> read, Action<T> write)
    {
        Loop.Preferences.Set(key, text);
        Assert.Equal(value, read());

        // Without this, the text stored above would satisfy the last assertion even if the write
        // did nothing.
        Loop.Preferences.Delete(key);
        write(value);
        Assert.Equal(text, Loop.Preferences.Get(key));
    }
}
