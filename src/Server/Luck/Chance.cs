using System.Security.Cryptography;

namespace Thornvale.Server.Luck;

static class Chance
{
    /// <summary>One of the rows, each as often as its weight says.</summary>
    public static TRow Pick<TRow>(IReadOnlyList<TRow> rows, Func<TRow, long> weight)
    {
        long left = Below(rows.Sum(weight));
        foreach (var row in rows)
            if ((left -= weight(row)) < 0) return row;
        return rows[^1];
    }

    /// <summary>A number from 0 up to, but without, the limit.</summary>
    static long Below(long limit) =>
        limit <= int.MaxValue
            ? RandomNumberGenerator.GetInt32((int)Math.Max(1, limit))
            : (long)(BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(8)) % (ulong)limit);
}
