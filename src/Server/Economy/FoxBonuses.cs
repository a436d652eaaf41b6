using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>The client tells the bonuses of its fox grade. No request gets more than the highest grade gives.</summary>
sealed class FoxBonuses(Content content)
{
    public int Limit(eFoxGradeEffect effect, int told) => Math.Clamp(told, 0, Highest(effect));

    /// <summary>The amount with a bonus in ten-thousandths, which is cut to whole units.</summary>
    public long Raise(long amount, eFoxGradeEffect effect, int told) => amount + amount * Limit(effect, told) / 10_000;

    int Highest(eFoxGradeEffect effect) => content.Tables.SpecFoxGradeEffect.All.Sum(grade =>
        (grade.bonus_effect_type_1 == effect ? grade.bonus_effect_value_1 : 0) +
        (grade.bonus_effect_type_2 == effect ? grade.bonus_effect_value_2 : 0) +
        (grade.bonus_effect_type_3 == effect ? grade.bonus_effect_value_3 : 0));
}
