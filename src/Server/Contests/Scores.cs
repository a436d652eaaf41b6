using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>Stored by name.</summary>
enum Contest { BossRaid, GuildRaid }

sealed record Score(long Uid, long Points, long Level);

/// <summary>The best that players reached in each season of a contest.</summary>
sealed class Scores(Database database)
{
    public void Raise(Contest contest, int season, int uid, int points, int level = 0) =>
        database.Run(
            """
            INSERT INTO scores (contest, season, uid, score, level) VALUES (@contest, @season, @uid, @points, @level)
            ON CONFLICT DO UPDATE SET score = max(score, @points), level = max(level, @level)
            """, new { contest = contest.ToString(), season, uid, points, level });

    public Score Of(Contest contest, int season, int uid) =>
        database.Find<Score>("SELECT uid, score AS points, level FROM scores WHERE contest = @contest AND season = @season AND uid = @uid",
            new { contest = contest.ToString(), season, uid }) ?? new Score(uid, 0, 0);

    public List<Score> Best(Contest contest, int season, int count) =>
        database.List<Score>(
            """
            SELECT uid, score AS points, level FROM scores
            WHERE contest = @contest AND season = @season ORDER BY score DESC LIMIT @count
            """, new { contest = contest.ToString(), season, count });

    /// <summary>The last season before this one in which the player took part; 0 for none.</summary>
    public int LastSeason(Contest contest, int before, int uid) =>
        database.Find<int?>("SELECT max(season) FROM scores WHERE contest = @contest AND season < @before AND uid = @uid AND score > 0",
            new { contest = contest.ToString(), before, uid }) ?? 0;
}
