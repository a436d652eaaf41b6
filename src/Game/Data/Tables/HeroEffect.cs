namespace Thornvale.Game.Data.Tables;

/// <summary>A hero-wide bonus that is not a unit stat, such as more gold, stronger weapon skills or longer stuns.</summary>
public sealed class HeroEffect(eHeroEffect type, double val) : LayeredValue<HeroEffectModifier>(val, IsRate(type) && !IsRateButSumType(type))
{
    public eHeroEffect Type { get; } = type;

    /// <summary>True for effects that are displayed as a percentage.</summary>
    public static bool IsRate(eHeroEffect type) =>
        type is not (eHeroEffect.MAX_MEDITATION_POINT_UP or eHeroEffect.MEDITATION_REWARD_RATE_UP or eHeroEffect.TRAINING_TIME_REDUCE);

    /// <summary>True for percentages whose layers add up instead of compounding.</summary>
    public static bool IsRateButSumType(eHeroEffect type) => type is eHeroEffect.GOLD_GAIN_RATE_UP or eHeroEffect.EXP_GAIN_RATE_UP;

    public static string GetValueForDisplay(eHeroEffect type, double value) => GetValueForDisplay(new HeroEffect(type, value));

    /// <summary>Without a percent sign.</summary>
    public static string GetValueForDisplay(HeroEffect effect) => effect.Type switch
    {
        eHeroEffect.MAX_MEDITATION_POINT_UP or eHeroEffect.MEDITATION_REWARD_RATE_UP or eHeroEffect.TRAINING_TIME_REDUCE =>
            Utils.GetThousandCommaText(effect.Value),
        eHeroEffect.SWITCH_GATLING_ALL_ENEMY_30_PROB_STUN or eHeroEffect.SKILL_HAMMER_3_STUN_ADD_SEC =>
            (effect.Value / 1000).ToString("0.##"),
        eHeroEffect.SKILL_RAPIER_2_ADD_HIT or eHeroEffect.SKILL_RAPIER_3_ADD_HIT or eHeroEffect.SKILL_HAMMER_2_ADD_HIT
            or eHeroEffect.SKILL_HAMMER_3_ADD_HIT or eHeroEffect.SKILL_GATLING_2_ADD_HIT or eHeroEffect.SKILL_GATLING_3_ADD_HIT
            or eHeroEffect.SKILL_SPEAR_2_ADD_HIT or eHeroEffect.SKILL_SPEAR_3_ADD_HIT or eHeroEffect.SKILL_CROSSBOW_1_ADD_HIT
            or eHeroEffect.SKILL_SHAN_2_ADD_HIT or eHeroEffect.SKILL_SHAN_3_ADD_FLOOR => Math.Round(effect.Value).ToString(),
        _ => (effect.ValueRate * 100).ToString("#,##0.##"),
    };

    /// <summary>Copies the modifiers, except those on the given layers. Listeners are not copied.</summary>
    public HeroEffect Copy(IReadOnlyCollection<eStatLayerOrder> listExceptOrder) => CopyTo(new HeroEffect(Type, BaseValue), listExceptOrder);

    public override string ToString() => $"{Type} {base.ToString()}";

    protected override void OnModifiersChanged() => OnUpdate.Raise();
}
