using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Steps that several tables share.</summary>
public static partial class SpecCall
{
    /// <summary>
    /// The tier with the highest id among those that the damage has reached. Asked at every hit, so it allocates nothing.
    /// </summary>
    static TTier ReachedTier<TTier>(ISpecData<int, TTier> table, double totalDamage) where TTier : SpecDamageTier
    {
        TTier? reached = null;
        var tiers = table.All;
        for (int i = 0; i < tiers.Count; i++)
            if (tiers[i].TotalDamage <= totalDamage && (reached is null || tiers[i].id > reached.id))
                reached = tiers[i];
        return reached ?? throw new InvalidOperationException($"No {typeof(TTier).Name} begins at a damage of {totalDamage} or less.");
    }

    static List<TTier> TiersWithNext<TTier>(ISpecData<int, TTier> table, double totalDamage, Func<TTier, TTier> topMark) where TTier
        : SpecDamageTier
    {
        var tiers = table.All.Where(tier => tier.TotalDamage <= totalDamage).ToList();
        int next = tiers.Max(tier => tier.id) + 1;
        tiers.Add(table.All.FirstOrDefault(tier => tier.id == next) ?? MarkTop(topMark(tiers[^1])));
        return tiers;
    }

    static TTier MarkTop<TTier>(TTier tier) where TTier : SpecDamageTier
    {
        tier.total_damage = tier.total_damage_inflation = -1;
        return tier;
    }

    /// <summary>The row on which a draw from 0 up to the sum of all weights falls, or none when it lies above.</summary>
    internal static TRow? ByWeight<TRow>(IEnumerable<TRow> rows, Func<TRow, long> weight, long draw) where TRow : class
    {
        foreach (var row in rows)
        {
            draw -= weight(row);
            if (draw < 0) return row;
        }
        return null;
    }
}
