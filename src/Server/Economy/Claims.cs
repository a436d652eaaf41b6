using Thornvale.Server.Storage;

namespace Thornvale.Server.Economy;

/// <summary>Stored by name: don't rename members.</summary>
enum Claimed
{
    Stage, DailyStage, TowerFloor, Quest, GuideMission, PassStep, FoxGrade, Attendance, FreeGift, FirstPurchase, PlatformLogin, Coupon, DailyJewels,
    Card, GuildPrice, GuildAttendance, GuildShop, GuildRaidLevel, GuildSeason, RaidShop, RaidSeason, LeagueEntry, SummerExchange, Welcome, Post,
    CoinPurchase, IceBlock,
}

/// <summary>Records claimed rewards, permanently or per day, week or season.</summary>
sealed class Claims(Database database)
{
    /// <summary>Raised for each claim that is counted: kind, id and period.</summary>
    public event Action<Claimed, int, int>? Counted;

    /// <summary>Returns true only for the first claim. A repeat is not an error, because the client may have lost its record.</summary>
    public bool Once(int uid, Claimed kind, int id = 0, int period = 0) => TryTake(uid, kind, id, period, 1);

    /// <summary>False when the limit is reached.</summary>
    public bool TryTake(int uid, Claimed kind, int id, int period, int limit)
    {
        if (Count(uid, kind, id, period) >= limit) return false;
        database.Run(
            """
            INSERT INTO claims (uid, kind, id, period, count) VALUES (@uid, @kind, @id, @period, 1)
            ON CONFLICT DO UPDATE SET count = count + 1
            """, new { uid, kind = kind.ToString(), id, period });
        Counted?.Invoke(kind, id, period);
        return true;
    }

    /// <summary>Takes one claim back, so that it can be made again.</summary>
    public void Undo(int uid, Claimed kind, int id, int period)
    {
        const string row = "uid = @uid AND kind = @kind AND id = @id AND period = @period";
        database.Run($"UPDATE claims SET count = count - 1 WHERE {row}; DELETE FROM claims WHERE {row} AND count <= 0",
            new { uid, kind = kind.ToString(), id, period });
    }

    public int Count(int uid, Claimed kind, int id = 0, int period = 0) =>
        database.Find<int>("SELECT count FROM claims WHERE uid = @uid AND kind = @kind AND id = @id AND period = @period",
            new { uid, kind = kind.ToString(), id, period });

    public List<int> Taken(int uid, Claimed kind, int period = 0) =>
        database.List<int>("SELECT id FROM claims WHERE uid = @uid AND kind = @kind AND period = @period",
            new { uid, kind = kind.ToString(), period });
}
