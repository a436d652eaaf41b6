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
    Calendar calendar) : IBeforeCall
{
    /// <summary>The running season for which <see cref="Prepare"/> has run.</summary>
    int running;

    (int Season, long Minute, Dictionary<int, int> Points) bots = (0, 0, []);

    public GuildRankInfo Of(int uid, bool isLast)
    {
        int season = calendar.Season - (isLast ? 1 : 0), own = raid.GuildOf(uid);
        var rows = isLast ? ResultOf(season) : Standings(season);
        return new GuildRankInfo { RaidId = season, RankLists = { rows }, MyRank = RankIn(rows, own) };
    }

    public bool HasSeasonReward(int uid) => UnpaidSeason(uid) != 0;

    public MyRankInfo ClaimSeason(int uid)
    {
        int season = UnpaidSeason(uid);
        if (season == 0) throw new Refusal(GameErrorCodes.GuildRankNoRewardToReceive);

        claims.Once(uid, Claimed.GuildSeason, season);
        var final = RankIn(ResultOf(season),
            database.Find<int>("SELECT guild FROM guild_result_members WHERE season = @season AND uid = @uid", new { season, uid }));
        if (content.Tables.SpecGuildRankingReward.All.FirstOrDefault(row => row.rank_min <= final.Rank && final.Rank <= row.rank_max) is { } reward)
        {
            wallet.Add(uid, reward.reward_item_id_1, reward.reward_item_count_1);
            wallet.Add(uid, reward.reward_item_id_2, reward.reward_item_count_2);
        }
        return final;
    }

    /// <summary>
    /// Records the results of ended seasons: of the last one, and of earlier ones in which a player fought. What the first call of a new season changes
    /// comes too late for them.
    /// </summary>
    public void Prepare()
    {
        int season = calendar.Season;
        if (season == running) return;

        // The running season has a result if the clock was ahead for a while. It would hide all points won from now on.
        database.Run("DELETE FROM guild_results WHERE season = @season; DELETE FROM guild_result_members WHERE season = @season", new { season });
        foreach (int ended in database.List<int>(
            """
            SELECT season FROM scores WHERE contest = @contest AND season < @season UNION SELECT @season - 1 WHERE @season > 1
            EXCEPT SELECT season FROM guild_results
            """, new { contest = nameof(Contest.GuildRaid), season })) Record(ended);
        database.AfterCommit(() => running = season);
    }

    void Record(int season)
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

    /// <summary>The latest season that the player has ended in a guild with points, or 0 if its reward is claimed.</summary>
    int UnpaidSeason(int uid) =>
        database.Find<int?>(
            """
            SELECT max(season) FROM guild_result_members JOIN guild_results USING (season, guild)
            WHERE uid = @uid AND score > 0 AND season < @Season
            """, new { uid, calendar.Season }) is { } season && claims.Count(uid, Claimed.GuildSeason, season) == 0 ? season : 0;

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
