using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Lookups that several tables share.</summary>
public static partial class SpecCall
{
    /// <summary>The reached tier with the highest id. Called on every hit, so it must not allocate.</summary>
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

    /// <summary>The row that a draw in [0, total weight) selects; null for a larger draw.</summary>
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
