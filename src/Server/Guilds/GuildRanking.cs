using Thornvale.Server.Contests;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>
/// Ranks the guilds by the points that were won for them in the weekly raid. The result of a season is recorded with the members at its end, so
/// nobody who joins, leaves or is removed later changes it.
/// </summary>
sealed class GuildRanking(Database database, Content content, GuildRepository guilds, GuildRaid raid, Scores scores, Wallet wallet, Claims claims,
    Calendar calendar)
{
    int lastClosed;
    (int Season, long Minute, Dictionary<int, int> Points) bots = (0, 0, []);

    public GuildRankInfo Of(int uid, bool isLast)
    {
        int season = calendar.Season - (isLast ? 1 : 0), own = raid.GuildOf(uid);
        var rows = isLast ? ResultOf(season) : Standings(season);
        return new GuildRankInfo { RaidId = season, RankLists = { rows }, MyRank = RankIn(rows, own) };
    }

    public bool HasSeasonReward(int uid) =>
        claims.Count(uid, Claimed.GuildSeason, calendar.Season - 1) == 0 && FinalRank(uid).Rank > 0;

    public MyRankInfo ClaimSeason(int uid)
    {
        if (!HasSeasonReward(uid)) throw new Refusal(GameErrorCodes.GuildRankNoRewardToReceive);
        claims.Once(uid, Claimed.GuildSeason, calendar.Season - 1);

        var final = FinalRank(uid);
        if (content.Tables.SpecGuildRankingReward.All.FirstOrDefault(row => row.rank_min <= final.Rank && final.Rank <= row.rank_max) is { } reward)
        {
            wallet.Add(uid, reward.reward_item_id_1, reward.reward_item_count_1);
            wallet.Add(uid, reward.reward_item_id_2, reward.reward_item_count_2);
        }
        return final;
    }

    /// <summary>Records the result of the last season. Must run before the first call of a new season changes anything.</summary>
    public void CloseSeason()
    {
        int season = calendar.Season - 1;
        if (season == lastClosed) return;

        // The running season has a result if the clock was ahead for a while. It would hide all points won from now on.
        database.Run("DELETE FROM guild_results WHERE season = @running; DELETE FROM guild_result_members WHERE season = @running",
            new { running = calendar.Season });
        if (!database.Find<bool>("SELECT EXISTS (SELECT 1 FROM guild_results WHERE season = @season)", new { season }))
        {
            foreach (var row in Standings(season))
                database.Run(
                    """
                    INSERT INTO guild_results (season, rank, guild, name, logo, member_count, score)
                    VALUES (@season, @Rank, @GuildId, @Name, @Logo, @MemberCount, @Score)
                    """, new { season, row.Rank, row.GuildId, row.Name, row.Logo, row.MemberCount, row.Score });
            database.Run(
                "INSERT INTO guild_result_members (season, uid, guild) SELECT @season, uid, guild FROM members WHERE began IS NULL AND joined < @end",
                new { season, end = calendar.StartOf(season + 1).ToUnixTimeSeconds() });
        }
        database.AfterCommit(() => lastClosed = season);
    }

    /// <summary>The final rank in the last season of the guild to which the player belonged at its end.</summary>
    MyRankInfo FinalRank(int uid)
    {
        int season = calendar.Season - 1;
        return RankIn(ResultOf(season), database.Find<int>("SELECT guild FROM guild_result_members WHERE season = @season AND uid = @uid", new { season, uid }));
    }

    List<GuildRankList> ResultOf(int season) =>
        database.List<GuildRankList>("SELECT rank, guild AS guild_id, name, logo, member_count, score FROM guild_results WHERE season = @season ORDER BY rank",
            new { season });

    List<GuildRankList> Standings(int season)
    {
        var points = scores.ByGuild(season);
        foreach (var (guild, won) in PointsOfBots(season)) points[guild] = points.GetValueOrDefault(guild) + won;
        return
        [
            .. guilds.All().OrderByDescending(guild => points.GetValueOrDefault(guild.GuildId)).Select((guild, place) => new GuildRankList
            {
                Rank = place + 1,
                GuildId = guild.GuildId,
                Score = points.GetValueOrDefault(guild.GuildId),
                Name = guild.Name,
                Logo = guild.Logo,
                MemberCount = guild.MemberCount,
            })
        ];
    }

    /// <summary>PERF: there are thousands, and they improve slowly, so they are added up once a minute.</summary>
    Dictionary<int, int> PointsOfBots(int season)
    {
        long minute = calendar.Seconds / 60;
        if ((bots.Season, bots.Minute) != (season, minute))
            bots = (season, minute, guilds.BotsBefore(calendar.StartOf(season + 1)).GroupBy(static member => member.Guild)
                .ToDictionary(static guild => guild.Key, guild => guild.Sum(member => raid.ResultOf(member.Bot!, season).Points)));
        return bots.Points;
    }

    /// <summary>A guild without points is unranked.</summary>
    static MyRankInfo RankIn(List<GuildRankList> rows, int guild) =>
        rows.Find(row => row.GuildId == guild) is { Score: > 0 } row ? new MyRankInfo { Rank = row.Rank, Score = row.Score } : new MyRankInfo();
}
