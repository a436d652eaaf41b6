using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>Whom a player meets in rankings: the others of this server, and neighbours who began when he did.</summary>
sealed class Rivals(Database database, Accounts accounts, Portraits portraits, Looks looks, Calendar calendar)
{
    const int Neighbours = 99, MostPlayers = 100;

    /// <summary>A beginner's neighbours spread around this stage, not around the first.</summary>
    const int LowestMiddle = 5;

    /// <summary>They go their own pace, but stay within sight: the middling one has between half and twice the player's stage.</summary>
    public IEnumerable<Neighbour> NeighboursOf(int uid, DateTimeOffset time)
    {
        int stage = Math.Clamp(portraits.Of(uid).Stage, LowestMiddle, Math.Max(LowestMiddle, looks.LastStage));
        var since = new DateTimeOffset(
            Math.Clamp(accounts.Since(uid).UtcTicks, Neighbour.BeganFor(stage * 2, time).UtcTicks, Neighbour.BeganFor(stage / 2, time).UtcTicks),
            TimeSpan.Zero);
        return Enumerable.Range(0, Neighbours).Select(number => new Neighbour(Neighbour.FirstUid + uid % 1_000_000 * 1000 + number, since));
    }

    public Ranking ByStage(int uid)
    {
        var players = database.List<int>(
            """
            SELECT uid FROM portraits JOIN accounts USING (uid)
            WHERE gone IS NULL AND uid <> @uid AND stage > 0 ORDER BY stage DESC LIMIT @MostPlayers
            """, new { uid, MostPlayers });
        var now = calendar.Now;
        var all = players.Append(uid).Select(looks.Of).Concat(NeighboursOf(uid, now).Select(neighbour => looks.Of(neighbour, now)));
        return new Ranking(all.Select(look => (look, look.Stage)), uid);
    }
}
