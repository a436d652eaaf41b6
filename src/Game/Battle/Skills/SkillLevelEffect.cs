namespace Thornvale.Game.Battle.Skills;

/// <summary>The sum of a skill's level bonuses of one kind, in ten-thousandths.</summary>
public sealed class SkillLevelEffect(eSkillLevelEffect type, double value)
{
    public eSkillLevelEffect EffectType { get; } = type;
    public double Value { get; private set; } = value;

    public void AddValue(double more) => Value += more;

    public string GetValueForDisplay() => GetValueForDisplay(EffectType, Value);

    public static string GetValueForDisplay(eSkillLevelEffect type, double value) => (value / 100).ToString("#.##");
}
