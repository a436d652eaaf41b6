using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>Stored by name: don't rename members.</summary>
enum Contest { BossRaid, GuildRaid }

/// <param name="Level">The boss level that was reached in the guild raid; the player's saved stage in the boss raid.</param>
sealed record Score(long Uid, long Points, long Level);

/// <summary>Stores each player's best score per contest and season. In the guild raid it is divided among the guilds that the player fought for.</summary>
sealed class Scores(Database database)
{
    /// <summary>Replaces the player's score, so call it only for a better one.</summary>
    /// <param name="guild">0 in the boss raid.</param>
    public void Record(Contest contest, int season, int uid, int points, int level, int guild = 0) =>
        database.Run(
            "INSERT OR REPLACE INTO scores (contest, season, uid, guild, score, level) VALUES (@contest, @season, @uid, @guild, @points, @level)",
            new { contest = contest.ToString(), season, uid, guild, points, level });

    /// <summary>The player's latest record. In the guild raid its points are only those for one guild.</summary>
    public Score Of(Contest contest, int season, int uid) =>
        database.Find<Score>(
            """
            SELECT uid, score AS points, level FROM scores
            WHERE contest = @contest AND season = @season AND uid = @uid ORDER BY level DESC LIMIT 1
            """, new { contest = contest.ToString(), season, uid }) ?? new Score(uid, 0, 0);

    public List<Score> Best(Contest contest, int season, int count) =>
        database.List<Score>(
            """
            SELECT uid, score AS points, level FROM scores
            WHERE contest = @contest AND season = @season ORDER BY score DESC LIMIT @count
            """, new { contest = contest.ToString(), season, count });

    /// <summary>The points that each player has won for this guild.</summary>
    public Dictionary<int, int> WonFor(int guild, int season) =>
        database.List<(int Uid, int Points)>("SELECT uid, score FROM scores WHERE contest = @contest AND season = @season AND guild = @guild",
            new { contest = nameof(Contest.GuildRaid), season, guild }).ToDictionary(score => score.Uid, score => score.Points);

    /// <summary>The points that its players have won for each guild.</summary>
    public Dictionary<int, int> ByGuild(int season) =>
        database.List<(int Guild, int Points)>("SELECT guild, sum(score) FROM scores WHERE contest = @contest AND season = @season GROUP BY guild",
            new { contest = nameof(Contest.GuildRaid), season }).ToDictionary(guild => guild.Guild, guild => guild.Points);

    /// <summary>The latest earlier season in which the player scored, or 0.</summary>
    public int LastSeason(Contest contest, int before, int uid) =>
        database.Find<int?>("SELECT max(season) FROM scores WHERE contest = @contest AND season < @before AND uid = @uid AND score > 0",
            new { contest = contest.ToString(), before, uid }) ?? 0;

    /// <summary>The best boss raid score of the day, which limits the sweeps; 0 without a battle.</summary>
    public int OfDay(int uid, int day) =>
        database.Find<int>("SELECT score FROM raid_days WHERE uid = @uid AND day = @day", new { uid, day });

    public void RaiseDay(int uid, int day, int points) =>
        database.Run(
            """
            INSERT INTO raid_days (uid, day, score) VALUES (@uid, @day, @points)
            ON CONFLICT DO UPDATE SET score = iif(day = @day, max(score, @points), @points), day = @day
            """, new { uid, day, points });

    /// <summary>Removes the player's name from the scores. The scores stay, because the ranks of others depend on them.</summary>
    public void Forget(int uid)
    {
        int nobody = database.Find<int>("SELECT min(uid, 0) - 1 FROM scores ORDER BY uid LIMIT 1");
        database.Run("UPDATE scores SET uid = @nobody WHERE uid = @uid; DELETE FROM raid_days WHERE uid = @uid", new { uid, nobody });
    }
}
