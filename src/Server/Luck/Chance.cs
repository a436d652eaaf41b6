using System.Security.Cryptography;

namespace Thornvale.Server.Luck;

sealed class Chance(ServerSettings settings)
{
    readonly Random? foreseeable = settings.LuckSeed is { } seed ? new Random(seed) : null;

    /// <summary>One of the rows, each as often as its weight says.</summary>
    public TRow Pick<TRow>(IReadOnlyList<TRow> rows, Func<TRow, long> weight)
    {
        long left = Below(Math.Max(1, rows.Sum(weight)));
        foreach (var row in rows)
            if ((left -= weight(row)) < 0) return row;
        return rows[^1];
    }

    /// <summary>A number from 0 up to, but without, the limit.</summary>
    long Below(long limit) => foreseeable?.NextInt64(limit) ?? (limit <= int.MaxValue
        ? RandomNumberGenerator.GetInt32((int)limit)
        : (long)(BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(8)) % (ulong)limit));
}
