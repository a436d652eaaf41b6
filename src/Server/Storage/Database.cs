using System.Threading.Channels;
using Dapper;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using static SQLitePCL.raw;

namespace Thornvale.Server.Storage;

sealed class DatabaseClosedException : Exception;

/// <summary>
/// The SQLite database. Transactions run one at a time, so the rules need no locking. All that wait are committed together, which flushes the
/// disk once for all of them, and each caller gets its result after that.
/// </summary>
sealed class Database : IAsyncDisposable
{
    /// <summary>The most play that a damaged database can cost.</summary>
    static readonly TimeSpan backupInterval = TimeSpan.FromMinutes(5);

    readonly DatabaseFile file;
    readonly TimeProvider clock;
    readonly ILogger<Database> log;
    readonly SqliteConnection connection;
    readonly Statements statements;
    readonly Channel<Work> waiting = Channel.CreateUnbounded<Work>(new() { SingleReader = true });
    readonly List<Action> afterCommit = [];
    readonly Task loop;
    int earlierActions;
    Task backup = Task.CompletedTask;
    DateTimeOffset lastBackup;
    long changesAtBackup = -1;

    static Database() => DefaultTypeMap.MatchNamesWithUnderscores = true;

    public Database(DatabaseFile file, TimeProvider clock, ILogger<Database> log)
    {
        (this.file, this.clock, this.log) = (file, clock, log);
        connection = file.Open();
        statements = new Statements(connection);
        loop = Task.Run(RunWork);
    }

    /// <summary>The number of rows changed since the connection was opened.</summary>
    long Changes => sqlite3_total_changes(connection.Handle);

    /// <summary>Commits if <paramref name="work"/> completes and rolls back if it throws.</summary>
    /// <exception cref="DatabaseClosedException">The server is stopping.</exception>
    public async Task<T> InTransaction<T>(Func<Task<T>> work)
    {
        T result = default!;
        var entry = new Work(async () => result = await work());
        if (!waiting.Writer.TryWrite(entry)) throw new DatabaseClosedException();
        await entry.Done.Task;
        return result;
    }

    public Task InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return Task.FromResult(true);
    });

    /// <summary>Takes back all that the current transaction has done so far.</summary>
    public void Undo()
    {
        Run("ROLLBACK TO work");
        afterCommit.RemoveRange(earlierActions, afterCommit.Count - earlierActions);
    }

    /// <summary>Runs an action once the current transaction has been committed; never, if it is rolled back.</summary>
    public void AfterCommit(Action action) => afterCommit.Add(action);

    /// <inheritdoc cref="Statements"/>
    public int Run(string sql, object? values = null) => statements.Run(sql, values);

    /// <inheritdoc cref="Statements.Find"/>
    public T? Find<T>(string sql, object? values = null) => statements.Find<T>(sql, values);

    public List<T> List<T>(string sql, object? values = null) => statements.List<T>(sql, values);

    /// <summary>Completes the waiting transactions first.</summary>
    public async ValueTask DisposeAsync()
    {
        if (!waiting.Writer.TryComplete()) return;
        await loop;
        await backup;
        BackUp();
        await backup;
        statements.Dispose();
        connection.Dispose();
    }

    async Task RunWork()
    {
        while (await waiting.Reader.WaitToReadAsync())
        {
            List<Work> batch = [];
            while (waiting.Reader.TryRead(out var work)) batch.Add(work);
            try
            {
                await Commit(batch);
                foreach (var action in afterCommit) Attempt(action);
                foreach (var work in batch) work.Finish();
            }
            catch (Exception error)
            {
                foreach (var work in batch) work.Done.TrySetException(error);
            }
            afterCommit.Clear();
            if (backup.IsCompleted && (clock.GetUtcNow() - lastBackup).Duration() >= backupInterval) BackUp();
        }
    }

    async Task Commit(List<Work> batch)
    {
        try
        {
            Run("BEGIN IMMEDIATE");
            foreach (var work in batch) await Do(work);
            Run("COMMIT");
        }
        catch
        {
            // After some errors SQLite has already rolled back.
            if (sqlite3_get_autocommit(connection.Handle) == 0) Run("ROLLBACK");
            throw;
        }
    }

    async Task Do(Work work)
    {
        earlierActions = afterCommit.Count;
        Run("SAVEPOINT work");
        try
        {
            await work.Run();
        }
        // After a failure of the disk nothing in the transaction can be relied on.
        catch (Exception error) when (!DatabaseFile.IsStorageError(error))
        {
            work.Error = error;
            Undo();
        }
        Run("RELEASE work");
    }

    void Attempt(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            log.LogError(error, "An action after a commit failed");
        }
    }

    /// <summary>The copy takes a turn of its own between the transactions; it is verified while they go on.</summary>
    void BackUp()
    {
        if (Changes == changesAtBackup) return;
        (lastBackup, changesAtBackup) = (clock.GetUtcNow(), Changes);
        backup = file.BackUp(connection);
    }

    sealed class Work(Func<Task> run)
    {
        /// <summary>Completed on another thread, so that sending the reply doesn't delay the next transaction.</summary>
        public TaskCompletionSource Done { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        /// <summary>What the work has thrown, if its changes were rolled back.</summary>
        public Exception? Error { get; set; }

        public Task Run() => run();

        public void Finish()
        {
            if (Error is null) Done.TrySetResult();
            else Done.TrySetException(Error);
        }
    }
}
