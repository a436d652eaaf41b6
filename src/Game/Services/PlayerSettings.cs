namespace Thornvale.Game.Services;

/// <summary>
/// What several layers read of the player's choices and habits on this device. A battle can also turn the automatic switches on: rules ask
/// <c>InGameManager.IsAuto</c> and <c>IsAutoGuardian</c>.
/// </summary>
public static class PlayerSettings
{
    /// <summary>The name of an <see cref="eLanguage"/>; <see cref="LanguageManager"/> chooses one at the first start.</summary>
    public static Setting<string> Language { get; } = new("Language", "");

    /// <summary>The hero uses his skills and switches his weapons by himself.</summary>
    public static Setting<bool> AutoBattle { get; } = new("AutoBattle", false);

    /// <summary>The hero summons the guardian by himself.</summary>
    public static Setting<bool> AutoGuardian { get; } = new("AutoGuardian", false);

    /// <summary>How often the player's hero has summoned the guardian.</summary>
    public static Setting<int> GuardianCalls { get; } = new("GuardianSkillUsedCount", 0);

    /// <summary>Guardian skills do not tilt the camera.</summary>
    public static Setting<bool> HasCalmGuardians { get; } = new("OPTION_GUARDIAN_EFFECT_SIMPLIFICATION", false);

    /// <summary>From 0 (off) to 3.</summary>
    public static Setting<int> CameraShake { get; } = new("CAM_SHAKE_LEVEL", 3);
}
