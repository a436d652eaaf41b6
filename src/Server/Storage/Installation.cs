using System.Security.Cryptography;

namespace Thornvale.Server.Storage;

/// <summary>What is fixed on the day on which the server first starts.</summary>
sealed class Installation
{
    sealed record Row(byte[] Key, long Since);

    public Installation(Database database, TimeProvider clock)
    {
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

    /// <summary>Season 1 is the week that holds it.</summary>
    public DateTimeOffset Since { get; }
}
