namespace Thornvale.Game.Battle.Units;

/// <summary>One effect of a skill on its targets or its owner: damage, a buff, a heal or crowd control.</summary>
public sealed class SkillAbilityData
{
    readonly double[] rates;
    readonly double[] arguments;

    /// <param name="applyIntervalTime">In milliseconds, like the retention time.</param>
    /// <param name="probability">Out of 10000.</param>
    public SkillAbilityData(UnitBase? owner, eSkillAbility type, double arg1 = 0, double arg2 = 0, double arg3 = 0, int applyCount = 1,
        int applyIntervalTime = 0, int probability = 10000, int retentionTime = 0)
    {
        Owner = owner;
        Type = type;
        SetBuffType();
        arguments = [arg1, arg2, arg3];
        rates = [ToRate(arg1), ToRate(arg2), ToRate(arg3)];
        ApplyCount = Math.Max(1, applyCount);
        SetApplyIntervalTime(applyIntervalTime);
        Probability = probability;
        SetRetentionTime(retentionTime);
    }

    public UnitBase? Owner { get; }
    public eSkillAbility Type { get; }
    public eSkillAbilityBuffType BuffType { get; private set; }
    public int ApplyCount { get; private set; }

    /// <summary>Seconds from one application to the next.</summary>
    public float ApplyIntervalTime { get; private set; }

    public int RawApplyIntervalTime { get; private set; }
    public int Probability { get; }

    /// <summary>The duration in seconds; 0 for an instant ability.</summary>
    public float RetentionTime { get; private set; }

    public int RawRetentionTime { get; private set; }

    /// <summary>True if the first argument is a factor in ten-thousandths rather than an amount.</summary>
    public static bool IsRate(eSkillAbility type) => type is not (
        eSkillAbility.atk_power_up or eSkillAbility.max_hp_up or eSkillAbility.hp_regen_up or eSkillAbility.swap_cooltime_down
        or eSkillAbility.atk_power_down or eSkillAbility.max_hp_down or eSkillAbility.hp_regen_down or eSkillAbility.swap_cooltime_up
            or eSkillAbility.heal);

    public static double ToRate(double value) => StatModifier.ToRate(value);

    /// <param name="idx">From 1 to 3.</param>
    public double Value(int idx) => idx is >= 1 and <= 3 ? arguments[idx - 1] : 0;

    /// <inheritdoc cref="Value"/>
    public double ValueRate(int idx) => idx is >= 1 and <= 3 ? rates[idx - 1] : 0;

    /// <summary>Does not update the argument's rate.</summary>
    public void SetValue(int idx, double value)
    {
        if (idx is >= 1 and <= 3) arguments[idx - 1] = value;
    }

    public void SetApplyCount(int applyCount) => ApplyCount = applyCount;

    public void SetApplyIntervalTime(int applyIntervalTime)
    {
        RawApplyIntervalTime = applyIntervalTime;
        ApplyIntervalTime = applyIntervalTime * .001f;
    }

    public void SetRetentionTime(int retentionTime)
    {
        RawRetentionTime = retentionTime;
        RetentionTime = retentionTime * .001f;
    }

    public bool RandomApply() => Dice.Rules.Next(10000) < Probability;

    /// <summary>The thousands digit of the ability type is its buff type.</summary>
    public void SetBuffType()
    {
        if ((int)Type is >= 1000 and < 6000) BuffType = (eSkillAbilityBuffType)((int)Type / 1000);
    }
}
