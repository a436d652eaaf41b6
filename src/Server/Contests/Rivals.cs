using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>Selects the entries of a player's rankings: other real players, and bots that started at the same time.</summary>
sealed class Rivals(Database database, Accounts accounts, Content content, Appearances appearances, Calendar calendar)
{
    const int Bots = 99, MaxPlayers = 100;

    /// <summary>The minimum median stage of the bots, so that they differ even for a beginner.</summary>
    const int LowestMiddle = 5;

    /// <summary>The start date is clamped so that the median bot is between half and twice the player's stage.</summary>
    /// <param name="stage">The player's stage when the score was won: a later one must not change the rank.</param>
    public IEnumerable<Bot> BotsOf(int uid, int stage, DateTimeOffset time)
    {
        stage = Math.Clamp(stage, LowestMiddle, Math.Max(LowestMiddle, content.LastStage));
        var since = new DateTimeOffset(
            Math.Clamp(accounts.Since(uid).UtcTicks, Bot.BeganFor(stage * 2, time).UtcTicks, Bot.BeganFor(stage / 2, time).UtcTicks),
            TimeSpan.Zero);
        return Enumerable.Range(0, Bots).Select(number => new Bot(Bot.FirstUid + uid % 1_000_000 * 1000 + number, since));
    }

    public Ranking ByStage(int uid)
    {
        var players = database.List<int>(
            """
            SELECT uid FROM portraits JOIN accounts USING (uid)
            WHERE gone IS NULL AND uid <> @uid AND stage > 0 ORDER BY stage DESC LIMIT @MaxPlayers
            """, new { uid, MaxPlayers });
        var now = calendar.Now;
        var own = appearances.Of(uid);
        var all = appearances.Of(players).Append(own).Concat(BotsOf(uid, own.Stage, now).Select(bot => appearances.Of(bot, now)));
        return new Ranking(all.Select(static player => new RankingEntry(player, player.Stage)), uid);
    }
}
