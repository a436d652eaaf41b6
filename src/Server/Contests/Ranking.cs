namespace Thornvale.Server.Contests;

/// <param name="Look">PERF: called only for a row that is shown.</param>
sealed record RankingEntry(int Uid, int Score, Func<Appearance> Look);

/// <summary>A list sorted by descending score, with the caller's own position.</summary>
sealed class Ranking
{
    /// <summary>As many rows as the ranking screens ask for.</summary>
    const int Longest = 100;

    readonly List<RankingEntry> entries;

    public Ranking(IEnumerable<RankingEntry> entries, int uid)
    {
        this.entries = [.. entries.OrderByDescending(static entry => entry.Score).ThenBy(entry => entry.Uid != uid)];
        int place = this.entries.FindIndex(entry => entry.Uid == uid);
        Place = place + 1;
        // A player without a score is unranked.
        int score = this.entries[place].Score;
        Own = new MyRankInfo { Rank = score > 0 ? Place : 0, Score = score };
        Share = (int)Math.Ceiling(100d * Place / this.entries.Count);
    }

    /// <summary>The caller's position, also without a score.</summary>
    public int Place { get; }

    public MyRankInfo Own { get; }

    /// <summary>The caller's percentile; 1 is the top.</summary>
    public int Share { get; }

    public IEnumerable<RankListInfo> Rows(int offset, int count) => Enumerable.Range(0, entries.Count).Skip(offset).Take(count).Select(Row);

    /// <summary>The top rows, plus the caller's row. Deleted accounts, whose uid is negative, keep their rank but are not shown.</summary>
    public IEnumerable<RankListInfo> Top() =>
        Enumerable.Range(0, entries.Count).Where(index => (index < Longest && entries[index].Uid > 0) || index == Place - 1).Select(Row);

    RankListInfo Row(int index)
    {
        var appearance = entries[index].Look();
        return new RankListInfo
        {
            Rank = index + 1,
            Uid = appearance.Uid,
            Score = entries[index].Score,
            NickName = appearance.Name,
            Stage = appearance.Stage,
            Level = appearance.Level,
            EquippedWeapons = { appearance.Weapons },
            EquippedCostumes = { appearance.Costumes },
        };
    }
}
