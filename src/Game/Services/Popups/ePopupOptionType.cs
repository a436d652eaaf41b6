/*
 * Identifies one of the player's options; PowerSaveSystem and PlayerSettings store several of
 * them.
 */
namespace Thornvale.Game.Services;

public enum ePopupOptionType
{
    NONE = 0,
    VOLUME_MASTER = 1,
    VOLUME_BGM = 2,
    VOLUME_SFX = 3,
    VOLUME_VOX = 4,
    EFFECT_SIMPLIFICATION = 5,
    GUARDIAN_EFFECT_SIMPLIFICATION = 6,
    AUTO_SLEEP = 7,
    PUSH = 8,
    LANGUAGE = 9,
    /// <summary>
    /// A level from 0 (off) to 3, not a switch.
    /// </summary>
    CAM_SHAKE = 10,
}
