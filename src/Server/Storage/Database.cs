using Dapper;
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Storage;

/// <summary>All that the server remembers, in one file. One call at a time works on it, so no rule has to think of a second one.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly SemaphoreSlim turn = new(1);

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    public Database(ServerSettings settings)
    {
        // The folder holds the key that signs logins.
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(settings.DataFolder);
        else Directory.CreateDirectory(settings.DataFolder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

        var file = new SqliteConnectionStringBuilder { DataSource = Path.Combine(settings.DataFolder, "server.db"), Pooling = false };
        connection = new SqliteConnection(file.ToString());
        connection.Open();
        // FULL: what was confirmed survives a power cut too.
        connection.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
        Schema.Update(connection);
    }

    /// <summary>Rows changed since the start.</summary>
    public long Changes => connection.ExecuteScalar<long>("SELECT total_changes()");

    /// <summary>Does all of the work, or nothing when it throws.</summary>
    public async Task<T> Change<T>(Func<Task<T>> work)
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

    public Task Change(Action work) => Change(() =>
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
