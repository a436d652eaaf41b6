using Dapper;
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Storage;

/// <summary>The SQLite database. Transactions run one at a time, so the rules need no locking.</summary>
sealed class Database : IDisposable
{
    /// <summary>The most play that a damaged database can cost.</summary>
    static readonly TimeSpan backupInterval = TimeSpan.FromMinutes(5);

    readonly DatabaseFile file;
    readonly TimeProvider clock;
    readonly SqliteConnection connection;
    readonly SemaphoreSlim mutex = new(1);
    readonly List<Action> afterCommit = [];
    DateTimeOffset lastBackup;
    long changesAtBackup = -1;

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    public Database(DatabaseFile file, TimeProvider clock)
    {
        (this.file, this.clock) = (file, clock);
        connection = file.Open();
    }

    /// <summary>The number of rows changed since the connection was opened.</summary>
    public long Changes => connection.ExecuteScalar<long>("SELECT total_changes()");

    /// <summary>Commits if <paramref name="work"/> completes and rolls back if it throws.</summary>
    public async Task<T> InTransaction<T>(Func<Task<T>> work)
    {
        await mutex.WaitAsync();
        try
        {
            using var transaction = connection.BeginTransaction();
            var result = await work();
            transaction.Commit();
            foreach (var action in afterCommit) action();
            if ((clock.GetUtcNow() - lastBackup).Duration() >= backupInterval) BackUp();
            return result;
        }
        finally
        {
            afterCommit.Clear();
            mutex.Release();
        }
    }

    public Task InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return Task.FromResult(true);
    });

    /// <summary>Runs an action once the current transaction has been committed. Call it after the last step that may refuse.</summary>
    public void AfterCommit(Action action) => afterCommit.Add(action);

    public int Run(string sql, object? values = null) => connection.Execute(sql, values);

    public T? Find<T>(string sql, object? values = null) => connection.QueryFirstOrDefault<T>(sql, values);

    public List<T> List<T>(string sql, object? values = null) => connection.Query<T>(sql, values).AsList();

    public void Dispose()
    {
        // A call may still be running; the web server doesn't wait for it.
        mutex.Wait();
        try
        {
            BackUp();
            connection.Dispose();
        }
        finally
        {
            mutex.Release();
        }
    }

    void BackUp()
    {
        if (Changes == changesAtBackup) return;
        (lastBackup, changesAtBackup) = (clock.GetUtcNow(), Changes);
        file.BackUp(connection);
    }
}
