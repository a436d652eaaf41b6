using System.Security.Cryptography;

namespace Thornvale.Server.Storage;

/// <summary>Values created at the first start: the signing key and the installation date.</summary>
sealed class Installation
{
    readonly Database database;

    sealed record Row(byte[] Key, long Since);

    public Installation(Database database, TimeProvider clock)
    {
        this.database = database;
        var row = database.Find<Row>("SELECT key, since FROM installation");
        if (row is null)
        {
            row = new Row(RandomNumberGenerator.GetBytes(32), clock.GetUtcNow().ToUnixTimeSeconds());
            database.Run("INSERT INTO installation (key, since) VALUES (@Key, @Since)", row);
        }
        Key = row.Key;
        Since = DateTimeOffset.FromUnixTimeSeconds(row.Since);
    }

    public byte[] Key { get; }

    /// <summary>Season 1 is the week that contains this date.</summary>
    public DateTimeOffset Since { get; private set; }

    /// <summary>Counts the seasons from now on if the clock was ahead at the first start. Otherwise the first one would last until that date.</summary>
    public void Correct(DateTimeOffset now)
    {
        if (Since <= now) return;
        database.Run("UPDATE installation SET since = @now", new { now = now.ToUnixTimeSeconds() });
        database.AfterCommit(() => Since = now);
    }
}
