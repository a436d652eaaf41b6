using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Caps the fox grade bonuses that the client reports at those of the highest grade.</summary>
sealed class FoxBonuses(Content content)
{
    public int Limit(eFoxGradeEffect effect, int reported) => Math.Clamp(reported, 0, Highest(effect));

    /// <summary>Applies a bonus given in ten-thousandths, rounding down.</summary>
    public long Raise(long amount, eFoxGradeEffect effect, int reported) => amount + amount * Limit(effect, reported) / 10_000;

    int Highest(eFoxGradeEffect effect) => content.Tables.SpecFoxGradeEffect.All.Sum(grade =>
        (grade.bonus_effect_type_1 == effect ? grade.bonus_effect_value_1 : 0) +
        (grade.bonus_effect_type_2 == effect ? grade.bonus_effect_value_2 : 0) +
        (grade.bonus_effect_type_3 == effect ? grade.bonus_effect_value_3 : 0));
}
