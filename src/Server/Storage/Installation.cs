using System.Security.Cryptography;

namespace Thornvale.Server.Storage;

/// <summary>Values created at the first start: the signing key and the installation date.</summary>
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

    /// <summary>Season 1 is the week that contains this date.</summary>
    public DateTimeOffset Since { get; }
}
