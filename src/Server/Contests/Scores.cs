using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>Stored by name: don't rename members.</summary>
enum Contest { BossRaid, GuildRaid }

sealed record Score(long Uid, long Points, long Level);

/// <summary>Stores each player's best score per contest and season.</summary>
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

    /// <summary>The latest earlier season in which the player scored, or 0.</summary>
    public int LastSeason(Contest contest, int before, int uid) =>
        database.Find<int?>("SELECT max(season) FROM scores WHERE contest = @contest AND season < @before AND uid = @uid AND score > 0",
            new { contest = contest.ToString(), before, uid }) ?? 0;
}
