using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Thornvale.Game.Services;

/// <summary>Developer switches. All are fixed at neutral values; only the scaling of the skill buttons comes from the settings.</summary>
[PublicAPI]
public sealed class UserConfig
{
    static UserConfig? instance;

    // The stored switches. The shipped game reads none of them: the properties below are fixed.
    public float TestFloat_1, TestFloat_2, TestFloat_3;
    public long TimeSecondToDisplay;
    public long 게임_시간_초, 게임_시간_분, 게임_시간_시, 게임_시간_일;
    public float 시간_배속_곱 = 1, 시간_배속_베이스 = 1;
    public bool 튜토리얼_끄기, 출석부_끄기, 상품_제안_팝업_끄기, 프롤로그_끄기, 스킬범위_표시여부, 스테이지_제한시간_없음;
    public double 적_체력_계수 = 1, 히어로_공격력_계수 = 1, 히어로_공격속도_배속 = 1;
    public bool 히어로_스킬_쿨타임_없음, 히어로_스위칭_쿨타임_없음, 히어로_무적;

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

    /// <summary>Null if the settings file is missing.</summary>
    public static UserConfig? Instance => instance ??= Settings.Load<UserConfig>(nameof(UserConfig));

    /// <summary>The scale of the skill buttons in automatic mode.</summary>
    [JsonProperty("오토버튼_활성화시_UI스케일")]
    public float SkillUIScaleWhenAuto { get; private set; } = .84f;

    /// <summary>The duration of that scale change, in seconds.</summary>
    [JsonProperty("오토버튼_활성화시_UI스케일변경속도")]
    public float SkillUIScaleWhenAutoSpeed { get; private set; } = .3f;

    public static void ApplyTimeMultiplier()
    {
        TimeManager.SetBaseTimeScale(1);
        TimeManager.SetMultTimeScale(1);
    }

    public void DisplayTimeSecond() => Log.Info($"날짜 : {TimeSecondToDisplay.ToDateTime()}"); // "Date."
}
