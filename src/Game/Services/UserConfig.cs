using Newtonsoft.Json;

namespace Thornvale.Game.Services;

/// <summary>Switches for developers. All are neutral; only the look of the skill buttons is a setting.</summary>
public sealed class UserConfig
{
    static UserConfig? instance;

    /// <summary>Added to the game clock, in seconds.</summary>
    public static long TimeAdder => 0;

    public static float TimeScaleMult => 1;
    public static float TimeScaleBase => 1;
    public static bool TutorialOff => false;
    public static bool AttendanceOff => false;
    public static bool ProductOfferOff => false;
    public static bool PrologueOff => false;
    public static bool LineDraw => false;
    public static bool StageNoTimeout => false;
    public static double EnemyHpMult => 1;
    public static double HeroAtkDamageMult => 1;
    public static double HeroAtkSpeedMult => 1;
    public static bool HeroNoSkillCooltime => false;
    public static bool HeroNoSwitchingCooltime => false;
    public static bool HeroNotDamaged => false;

    /// <summary>None when the setting is missing.</summary>
    public static UserConfig? Instance => instance ??= Settings.Load<UserConfig>(nameof(UserConfig));

    /// <summary>The size of the skill buttons while they press themselves.</summary>
    [JsonProperty("오토버튼_활성화시_UI스케일")]
    public float SkillUIScaleWhenAuto { get; private set; } = .84f;

    /// <summary>Seconds that they take to get there.</summary>
    [JsonProperty("오토버튼_활성화시_UI스케일변경속도")]
    public float SkillUIScaleWhenAutoSpeed { get; private set; } = .3f;

    public static void ApplyTimeMultiplier()
    {
        TimeManager.SetBaseTimeScale(1);
        TimeManager.SetMultTimeScale(1);
    }
}
