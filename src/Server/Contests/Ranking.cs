namespace Thornvale.Server.Contests;

/// <summary>A list sorted by descending score, with the caller's own position.</summary>
sealed class Ranking
{
    /// <summary>As many rows as the ranking screens ask for.</summary>
    const int Longest = 100;

    public Ranking(IEnumerable<(Appearance Appearance, int Score)> entries, int uid)
    {
        Rows = [.. entries.OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Appearance.Uid != uid)
            .Select((entry, place) => Row(entry.Appearance, entry.Score, place + 1))];
        var own = Rows.First(row => row.Uid == uid);
        // A player without a score is unranked.
        Own = new MyRankInfo { Rank = own.Score > 0 ? own.Rank : 0, Score = own.Score };
        Share = (int)Math.Ceiling(100d * own.Rank / Rows.Count);
    }

    public List<RankListInfo> Rows { get; }

    public MyRankInfo Own { get; }

    /// <summary>The caller's percentile; 1 is the top.</summary>
    public int Share { get; }

    /// <summary>The top rows, plus the caller's row. Deleted accounts, whose uid is negative, keep their rank but are not shown.</summary>
    public IEnumerable<RankListInfo> Top(int uid) => Rows.Where((row, place) => (place < Longest && row.Uid > 0) || row.Uid == uid);

    static RankListInfo Row(Appearance appearance, int score, int rank) => new()
    {
        Rank = rank,
        Uid = appearance.Uid,
        Score = score,
        NickName = appearance.Name,
        Stage = appearance.Stage,
        Level = appearance.Level,
        EquippedWeapons = { appearance.Weapons },
        EquippedCostumes = { appearance.Costumes },
    };
}
