/*
 * Starts the built program as a process of its own, with a temporary folder as its data folder,
 * and judges it by its error stream, its log and the files it leaves. Start launches it and
 * RunToEnd also waits for its end and returns the error lines. Three tests stay in this process
 * and call the option reader, the shader cache check and the log directly. Tests that need Linux
 * devices or a window are marked LinuxFact.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Thornvale.Desktop;
using Thornvale.Engine.Raylib;

namespace Thornvale.Play.Tests;

/// <summary>The real program and its data folder on a real disk.</summary>
public sealed class DataFolderTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance for each test, so no two tests share a folder. Dispose deletes it
    /// with all that the program has written.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;

    string Database => Path.Combine(folder, "server", "server.db");

    string LogPath => Path.Combine(folder, "log.txt");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Each_external_server_has_a_folder_of_its_own()
    {
        // Without a server the given folder itself is used. The two localhost addresses differ
        // only in their port, and the last one contains characters that not every file system
        // accepts in a name.
        string[] folders = [FolderFor(), FolderFor("--server", "http://localhost:1"), FolderFor("--server", "http://localhost:2"), FolderFor("--server", "https://[::1]")];

        Assert.Equal(folder, folders[0]);
        Assert.Distinct(folders);

        string FolderFor(params string[] args) => StartOptions.Read([.. args, "--data", folder], out _)!.DataFolder;
    }

    /// <summary>
    /// Asking for help is a success with code 0, a mistake gives 1. Plain http is refused for a
    /// remote host, though the test above may use it for localhost.
    /// </summary>
    [Theory]
    [InlineData("--help", 0)]
    [InlineData("--hlep", 1)]
    [InlineData("--server http://192.0.2.1:50051", 1)]
    public void Help_a_typing_error_and_a_login_over_an_open_line_start_nothing(string words, int code)
    {
        Assert.Null(StartOptions.Read(words.Split(' '), out int exitCode));
        Assert.Equal(code, exitCode);
    }

    [LinuxFact]
    public void A_second_instance_says_so_in_its_window_and_leaves_the_first_alone()
    {
        using (var first = Start("--serve", "0"))
        {
            try
            {
                // Waits for the first line of output, so that the first instance already holds the
                // folder when the second starts.
                Assert.StartsWith("Serving", first.StandardOutput.ReadLine());
                Assert.Equal($"Error: The game is already running with the data in {folder}.", RunToEnd("--seconds", "1").Single(IsError));
                // An old log would mean that the second instance had moved the log of the first
                // aside.
                Assert.False(first.HasExited || File.Exists(LogPath + ".old"));
            }
            finally
            {
                // Runs even after a failed check, since the process would otherwise live on and
                // keep the folder in use.
                first.Kill();
                first.WaitForExit();
            }
        }

        // The kill has released the lock; now damage the database, which the next start restores and reports.
        File.WriteAllBytes(Database, []);
        File.WriteAllText(Path.Combine(folder, "preferences.json"), "{ \"damaged");
        // Damage that can be repaired is no error: it is told in the log and in a message in the
        // window.
        Assert.DoesNotContain(RunToEnd("--seconds", "5"), IsError);
        string log = File.ReadAllText(LogPath);
        Assert.All((string[])["preferences.json is damaged", "has been restored from its backup", "COMMON opens"], line => Assert.Contains(line, log));
    }

    [Fact]
    public void A_damaged_database_without_a_backup_ends_the_start_with_its_name()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Database)!);
        File.WriteAllText(Database, "damaged");

        // Compares the whole error stream, so a stack trace next to the message would fail the
        // test.
        Assert.Equal([$"Error: {Database} is damaged and there is no backup to restore."], RunToEnd("--serve", "0"));
    }

    [LinuxFact]
    public void Saves_of_a_newer_version_are_left_alone_and_the_window_says_so()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Database)!);
        using (var database = new SqliteConnection($"Data Source={Database};Pooling=False"))
        {
            database.Open();
            // Marks the database with a version far above the one the program knows.
            using var command = new SqliteCommand("CREATE TABLE saves (data TEXT); PRAGMA user_version = 1000", database);
            command.ExecuteNonQuery();
        }
        byte[] saves = File.ReadAllBytes(Database);

        Assert.Equal([$"Error: {Database} was written by a newer version of the game."], RunToEnd("--seconds", "5").Where(IsError));
        Assert.Contains("COMMON opens", File.ReadAllText(LogPath));
        // Byte for byte the same, so the program hasn't even begun to convert or repair it.
        Assert.Equal(saves, File.ReadAllBytes(Database));
    }

    [LinuxFact]
    public void A_full_disk_ends_the_start_with_the_name_of_the_folder()
    {
        string temporary = Path.Combine(folder, "write.test.new");
        // Every write to /dev/full fails for lack of space, so the link makes the program's trial
        // write fail as on a full disk.
        File.CreateSymbolicLink(temporary, "/dev/full");

        Assert.StartsWith($"Error: The data folder {folder} can't be read or written: No space left", RunToEnd("--serve", "0").Single());
        // The program must also remove its trial file after the failure.
        Assert.False(Path.Exists(temporary));
    }

    [LinuxFact]
    public void The_graphics_driver_keeps_no_cache_on_a_full_disk() =>
        Assert.Equal((false, true), (ShaderCache.HasRoom("/proc/full/cache"), ShaderCache.HasRoom(Path.Combine(folder, "cache"))));

    [LinuxFact]
    public void Logging_never_throws()
    {
        // A directory in place of the old log makes opening fail.
        Directory.CreateDirectory(LogPath + ".old");
        // The existing log has to be moved aside on opening, and the directory is in the way.
        File.WriteAllText(LogPath, "");
        using var log = new LogFile();
        log.Open(LogPath);
        Log.Info("without a file");

        // Without a buffer each line goes to the device at once, so the error arises within the
        // call to Log.Info and not at some later flush.
        log.Attach(new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0));
        Log.Info("on a full disk");
    }

    static bool IsError(string line) => line.StartsWith("Error") || line.Contains("Exception");

    /// <summary>Returns the lines of the standard error stream.</summary>
    string[] RunToEnd(params string[] args)
    {
        using var process = Start(args);
        // Reading starts before the wait, because a program that fills the pipe would stop and
        // never end.
        var errors = process.StandardError.ReadToEndAsync();
        // A program that hangs is ended with its children after two minutes. This closes the
        // stream, so the reading below can finish.
        if (!process.WaitForExit(TimeSpan.FromMinutes(2))) process.Kill(entireProcessTree: true);
        return errors.GetAwaiter().GetResult().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }

    /// <summary>
    /// Adds the test's folder to every call, so that no run touches the player's real data. The
    /// caller has to dispose of the process.
    /// </summary>
    Process Start(params string[] args) => Process.Start(
        new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Thornvale.Desktop.dll"), "--data", folder, .. args])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
}
