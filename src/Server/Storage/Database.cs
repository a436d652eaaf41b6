using Dapper;
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Storage;

/// <summary>The SQLite database. Transactions run one at a time, so the rules need no locking.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly SemaphoreSlim turn = new(1);

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    public Database(ServerSettings settings)
    {
        // Owner-only, because the database contains the token signing key.
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(settings.DataFolder);
        else Directory.CreateDirectory(settings.DataFolder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

        var file = new SqliteConnectionStringBuilder { DataSource = Path.Combine(settings.DataFolder, "server.db"), Pooling = false };
        connection = new SqliteConnection(file.ToString());
        connection.Open();
        // FULL keeps committed transactions across a power cut.
        connection.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
        Schema.Update(connection);
    }

    /// <summary>The number of rows changed since the connection was opened.</summary>
    public long Changes => connection.ExecuteScalar<long>("SELECT total_changes()");

    /// <summary>Commits if <paramref name="work"/> completes and rolls back if it throws.</summary>
    public async Task<T> InTransaction<T>(Func<Task<T>> work)
    {
        await turn.WaitAsync();
        try
        {
            using var transaction = connection.BeginTransaction();
            var result = await work();
            transaction.Commit();
            return result;
        }
        finally
        {
            turn.Release();
        }
    }

    public Task InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return Task.FromResult(true);
    });

    public int Run(string sql, object? values = null) => connection.Execute(sql, values);

    public T? Find<T>(string sql, object? values = null) => connection.QueryFirstOrDefault<T>(sql, values);

    public List<T> List<T>(string sql, object? values = null) => connection.Query<T>(sql, values).AsList();

    public void Dispose()
    {
        connection.Dispose();
        turn.Dispose();
    }
}
