using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>Whom a player meets in rankings: the others of this server, and neighbours who began when he did.</summary>
sealed class Rivals(Database database, Accounts accounts, Looks looks, Calendar calendar)
{
    const int Neighbours = 99, MostPlayers = 100;

    public IEnumerable<Neighbour> NeighboursOf(int uid)
    {
        var since = accounts.Since(uid);
        return Enumerable.Range(0, Neighbours).Select(number => new Neighbour(Neighbour.FirstUid + uid % 1_000_000 * 1000 + number, since));
    }

    public Ranking ByStage(int uid)
    {
        var players = database.List<int>(
            """
            SELECT uid FROM portraits JOIN accounts USING (uid)
            WHERE gone IS NULL AND uid <> @uid AND stage > 0 ORDER BY stage DESC LIMIT @MostPlayers
            """, new { uid, MostPlayers });
        var all = players.Append(uid).Select(looks.Of).Concat(NeighboursOf(uid).Select(neighbour => looks.Of(neighbour, calendar.Now)));
        return new Ranking(all.Select(look => (look, look.Stage)), uid);
    }
}
