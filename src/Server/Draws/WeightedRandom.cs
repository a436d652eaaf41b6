/*
 * Picks rows by weight, with a repeatable generator if the settings hold a seed and a
 * cryptographic one otherwise.
 */
using System.Security.Cryptography;

namespace Thornvale.Server.Draws;

sealed class WeightedRandom(ServerSettings settings)
{
    readonly Random? seeded = settings.RandomSeed is { } seed ? new Random(seed) : null;

    /// <summary>Picks a row with a probability proportional to its weight.</summary>
    public TRow Pick<TRow>(IReadOnlyList<TRow> rows, Func<TRow, long> weight)
    {
        long left = Below(Math.Max(1, rows.Sum(weight)));
        // With weights 10, 30 and 60, a draw of 35 drops to 25, then to -5, so the second row
        // wins.
        foreach (var row in rows)
            if ((left -= weight(row)) < 0) return row;
        return rows[^1];
    }

    /// <summary>A random number in [0, limit).</summary>
    long Below(long limit) => seeded?.NextInt64(limit) ?? (limit <= int.MaxValue
        ? RandomNumberGenerator.GetInt32((int)limit)
        : (long)(BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(8)) % (ulong)limit));
}
