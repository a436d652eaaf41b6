namespace Thornvale.Server.Contests;

sealed record RankingEntry(Appearance Player, int Score);

/// <summary>A list sorted by descending score, with the caller's own position.</summary>
sealed class Ranking
{
    /// <summary>As many rows as the ranking screens ask for.</summary>
    const int Longest = 100;

    readonly List<RankingEntry> entries;

    public Ranking(IEnumerable<RankingEntry> entries, int uid)
    {
        this.entries = [.. entries.OrderByDescending(static entry => entry.Score).ThenBy(entry => entry.Player.Uid != uid)];
        int place = this.entries.FindIndex(entry => entry.Player.Uid == uid);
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
        Enumerable.Range(0, entries.Count).Where(index => (index < Longest && entries[index].Player.Uid > 0) || index == Place - 1).Select(Row);

    RankListInfo Row(int index)
    {
        var player = entries[index].Player;
        return new RankListInfo
        {
            Rank = index + 1,
            Uid = player.Uid,
            Score = entries[index].Score,
            NickName = player.Name,
            Stage = player.Stage,
            Level = player.Level,
            EquippedWeapons = { player.Weapons },
            EquippedCostumes = { player.Costumes },
        };
    }
}
