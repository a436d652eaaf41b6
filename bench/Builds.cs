namespace Thornvale.Bench;

/// <summary>The builds that are measured. Like the one that ./play starts, they are compiled ahead of time (ReadyToRun).</summary>
static class Builds
{
    static readonly string Top = Path.GetDirectoryName(ContentFolder.Default.Path)!;

    public static string GamePath => Path.Combine(Top, "out", "play", "Thornvale.Desktop.dll");

    /// <returns>The path of the program.</returns>
    public static string Bench()
    {
        Run("dotnet", "publish", "bench", "-o", "out/bench", "--artifacts-path", "out/build", "--use-current-runtime", "--no-self-contained",
            "-p:PublishReadyToRun=true", "-v", "quiet", "-nologo", "-clp:ErrorsOnly");
        return Path.Combine(Top, "out", "bench", "Thornvale.Bench.dll");
    }

    public static void Game()
    {
        if (OperatingSystem.IsLinux()) Run(Path.Combine(Top, "tools", "ready.sh"));
    }

    static void Run(string program, params string[] arguments)
    {
        using var build = Process.Start(new ProcessStartInfo(program, arguments) { WorkingDirectory = Top })!;
        build.WaitForExit();
        if (build.ExitCode != 0) throw new InvalidOperationException($"'{program} {string.Join(' ', arguments)}' has failed.");
    }
}
