/*
 * Runs the game program as a server in a child process with a temporary data folder. Start must
 * come before anything else, since the other members use the process it creates. Dispose ends the
 * process and then removes the folder.
 */
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>The program as <c>./play --serve</c> starts it, on data of its own.</summary>
sealed class ServerProcess : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
    Process? process;

    public TimeSpan ProcessorTime
    {
        get
        {
            // Process caches what it has read; without this a second reading would repeat the
            // first.
            process!.Refresh();
            return process.TotalProcessorTime;
        }
    }

    /// <returns>The address, once the server listens.</returns>
    public Uri Start()
    {
        var setup = new ProcessStartInfo("dotnet", [Builds.GamePath, "--data", folder, "--serve", "0"]) { RedirectStandardOutput = true };
        PlaySettings.Set(setup);
        process = Process.Start(setup)!;
        // Skips other output until the address appears. The loop also ends when the output closes,
        // as when the program exits early.
        while (process.StandardOutput.ReadLine() is { } line)
            if (line.Split(' ') is ["Serving", "at", var address, ..]) return new Uri(address);
        throw new InvalidOperationException("The server did not start.");
    }

    public void Kill()
    {
        process!.Kill();
        // Waits until the process is gone, so that it no longer uses the folder when Dispose
        // deletes it.
        process.WaitForExit();
        process.Dispose();
    }

    public void Dispose()
    {
        Kill();
        Directory.Delete(folder, recursive: true);
    }
}
