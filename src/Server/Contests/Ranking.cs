namespace Thornvale.Server.Contests;

/// <summary>A list from the best down, and the asking player's own place in it.</summary>
sealed class Ranking
{
    /// <summary>As many rows as the ranking screens ask for.</summary>
    const int Longest = 100;

    public Ranking(IEnumerable<(Look Look, int Score)> entries, int uid)
    {
        Rows = [.. entries.OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Look.Uid != uid)
            .Select((entry, place) => Row(entry.Look, entry.Score, place + 1))];
        var own = Rows.First(row => row.Uid == uid);
        // Who has no score has no rank.
        Own = new MyRankInfo { Rank = own.Score > 0 ? own.Rank : 0, Score = own.Score };
        Share = (int)Math.Ceiling(100d * own.Rank / Rows.Count);
    }

    public List<RankListInfo> Rows { get; }

    public MyRankInfo Own { get; }

    /// <summary>The player belongs to the best so many per cent.</summary>
    public int Share { get; }

    /// <summary>The best, and the player in any case.</summary>
    public IEnumerable<RankListInfo> Top(int uid) => Rows.Where((row, place) => place < Longest || row.Uid == uid);

    static RankListInfo Row(Look look, int score, int rank) => new()
    {
        Rank = rank,
        Uid = look.Uid,
        Score = score,
        NickName = look.Name,
        Stage = look.Stage,
        Level = look.Level,
        EquippedWeapons = { look.Weapons },
        EquippedCostumes = { look.Costumes },
    };
}
