using Dapper;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using static SQLitePCL.raw;

namespace Thornvale.Server.Storage;

/// <summary>
/// Creates, verifies, backs up and restores <c>server.db</c>. New files are written under a temporary name and then renamed, so
/// an empty or partial file under the final name always means damage, never an interrupted start.
/// </summary>
sealed class DatabaseFile(ServerSettings settings, ILogger<DatabaseFile> log)
{
    /// <summary>Seconds to wait if another program has locked the file. Below the client's deadline, so that it gets a status.</summary>
    const int LockTimeout = 1;

    static readonly string[] journalSuffixes = ["-wal", "-shm", "-journal"];

    readonly string path = Path.Combine(settings.DataFolder, "server.db");

    /// <summary>Whether <see cref="Open"/> had to replace the database with its backup.</summary>
    public bool WasRestored { get; private set; }

    string BackupPath => path + ".backup";

    string TemporaryPath => path + ".new";

    /// <summary>Tells failures of the disk or the file, which a retry may overcome, from mistakes in a statement.</summary>
    public static bool IsStorageError(Exception error) => error is IOException or UnauthorizedAccessException or SqliteException
    {
        SqliteErrorCode: SQLITE_PERM or SQLITE_BUSY or SQLITE_NOMEM or SQLITE_READONLY or SQLITE_IOERR or SQLITE_CORRUPT or SQLITE_FULL
            or SQLITE_CANTOPEN or SQLITE_PROTOCOL or SQLITE_NOTADB,
    };

    /// <summary>Creates the folder for its owner only, because the database contains the token signing key.</summary>
    public static void CreateFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>PERF: loads the libraries, which takes longer than opening a database and can begin before there are any services.</summary>
    public static void Prepare()
    {
        using var connection = Connect(":memory:");
        connection.ExecuteScalar<string>("PRAGMA integrity_check(1)");
        connection.Query<string>("SELECT ''", buffered: false).AsList();
    }

    /// <summary>Returns a connection to a verified database with the current schema.</summary>
    /// <exception cref="StorageException">The database is damaged and can't be restored, or a newer version has written it.</exception>
    public SqliteConnection Open()
    {
        CreateFolder(settings.DataFolder);
        if (!File.Exists(path) && !IsSound(BackupPath)) Create();
        else if (!IsSound(path)) Restore();

        var connection = Connect(path);
        try
        {
            // No write-ahead log: committed data would sit in a second file, whose damage SQLite ignores silently.
            // FULL keeps committed transactions across a power cut.
            // PERF: the cache, in KB, holds all pages that hundreds of players use. It takes no more than there are.
            connection.Execute("PRAGMA journal_mode = TRUNCATE; PRAGMA synchronous = FULL; PRAGMA cache_size = -100000;");
            connection.Execute($"PRAGMA busy_timeout = {1000 * LockTimeout}");
            Schema.Update(connection);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Copies the database before it returns; the copy is verified on another thread, and then replaces the backup. A failure is logged and leaves
    /// the previous backup in place. Backups must not overlap.
    /// </summary>
    public async Task BackUp(SqliteConnection connection)
    {
        try
        {
            DeleteTemporary();
            try
            {
                connection.Execute("VACUUM INTO @TemporaryPath", new { TemporaryPath });
                await Task.Run(() =>
                {
                    if (!IsSound(TemporaryPath)) throw new IOException("The copy fails verification.");
                    Publish(BackupPath);
                });
            }
            finally
            {
                DeleteTemporary();
            }
        }
        catch (Exception error) when (IsStorageError(error))
        {
            log.LogWarning("{Path} could not be backed up: {Reason}", path, error.Message);
        }
    }

    void Create() => WriteAtomically(path, () =>
    {
        using var connection = Connect(TemporaryPath);
        Schema.Update(connection);
        SetAside();
    });

    /// <summary>Without a backup the damaged file stays in place, so that the next start doesn't begin an empty game either.</summary>
    void Restore()
    {
        if (!IsSound(BackupPath)) throw new StorageException(StorageFault.Damaged, path);

        WriteAtomically(path, () =>
        {
            File.Copy(BackupPath, TemporaryPath);
            SetAside();
        });
        WasRestored = true;
        log.LogWarning("{Path} was damaged or missing and has been restored from its backup.", path);
    }

    /// <summary>Includes the journals, which SQLite would otherwise apply to the replacement.</summary>
    void SetAside()
    {
        foreach (string suffix in journalSuffixes.Append(""))
            if (File.Exists(path + suffix)) File.Move(path + suffix, $"{path}.damaged{suffix}", overwrite: true);
    }

    /// <param name="write">Writes <see cref="TemporaryPath"/>.</param>
    void WriteAtomically(string target, Action write)
    {
        DeleteTemporary();
        try
        {
            write();
            Publish(target);
        }
        finally
        {
            DeleteTemporary();
        }
    }

    /// <summary>Gives the complete temporary file its final name.</summary>
    void Publish(string target)
    {
        using (var file = new FileStream(TemporaryPath, FileMode.Open, FileAccess.Write)) file.Flush(flushToDisk: true);
        File.Move(TemporaryPath, target, overwrite: true);
    }

    void DeleteTemporary()
    {
        foreach (string suffix in journalSuffixes.Append("")) File.Delete(TemporaryPath + suffix);
    }

    /// <summary>SQLite checks only its own structure, so the saves are also verified against their GZip checksums.</summary>
    static bool IsSound(string file)
    {
        if (new FileInfo(file) is not { Exists: true, Length: > 0 }) return false;
        try
        {
            using var connection = Connect(file);
            return connection.ExecuteScalar<string>("PRAGMA integrity_check(1)") == "ok"
                && connection.Query<string>("SELECT data FROM saves", buffered: false).All(GzipText.IsIntact);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB or SQLITE_ERROR)
        {
            return false;
        }
    }

    static SqliteConnection Connect(string file)
    {
        var options = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = LockTimeout };
        var connection = new SqliteConnection(options.ToString());
        connection.Open();
        return connection;
    }
}
