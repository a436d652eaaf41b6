using System.Diagnostics;
using System.IO.Compression;
using System.Reflection;

namespace Thornvale.Play.Tests.Publishing;

public sealed class ReleaseTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("release").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [LinuxFact]
    public void Releases_are_complete_and_the_one_for_Windows_plays_and_saves_on_a_scaled_display()
    {
        string project = Path.Combine(ContentFolder.Default.Path, "..", "tools", "Release");
        string configuration = typeof(ReleaseTests).Assembly.GetCustomAttribute<AssemblyConfigurationAttribute>()!.Configuration;
        // Compiling ahead of time takes minutes, and changes nothing here.
        Run("dotnet", "run", "--no-build", "-c", configuration, "--project", project, "--", folder, "-p:PublishReadyToRun=false", "--disable-build-servers");

        const string start = "How to start.txt";
        AssertHolds("win-x64", [start, "Thornvale Crest.exe", "game"], "game/{0}.dll", "raylib", "libSkiaSharp", "libHarfBuzzSharp", "e_sqlite3");
        AssertHolds("osx-arm64", [start, "Thornvale Crest.app"], "Thornvale Crest.app/Contents/MacOS/lib{0}.dylib", "raylib", "SkiaSharp", "HarfBuzzSharp", "e_sqlite3");
        AssertHolds("linux-x64", [start, "game", "thornvale-crest"], "game/lib{0}.so", "raylib", "SkiaSharp", "HarfBuzzSharp", "e_sqlite3");

        using var desk = new DesktopSetup();
        RunWindows("wine", "reg", "add", @"HKCU\Control Panel\Desktop", "/v", "LogPixels", "/t", "REG_DWORD", "/d", "144", "/f");
        ZipFile.ExtractToDirectory(ArchiveOf("win-x64"), folder);
        float experience;
        using (var game = Start())
        {
            game.EnterAs("Rowan");
            game.Await("Tutorial SKILL_USE_RAPIER waits");
            game.FollowTutorial();
            game.Play(seconds: 10);
            game.Close();
            experience = game.Read(@"Rowan leaves with (\d+) experience");
            Assert.True(experience > 0, game.Log);
        }
        using (var game = Start())
        {
            game.Enter();
            Assert.Equal(experience, game.Read(@"Rowan comes with (\d+) experience"));
        }

        // Otherwise Wine goes on for some seconds, and writes to the folder that is being deleted.
        RunWindows("wineserver", "--kill");

        void RunWindows(string program, params string[] words)
        {
            using var process = desk.Start(program, words);
            process.WaitForExit();
        }

        ProgramRun Start() => new(desk, Path.Combine(folder, "Thornvale Crest.exe"));
    }

    void AssertHolds(string system, string[] top, string place, params string[] libraries)
    {
        using var archive = ZipFile.OpenRead(ArchiveOf(system));
        Assert.Equal(top, archive.Entries.Select(static entry => entry.FullName.Split('/')[0]).Distinct().Order(StringComparer.Ordinal));
        Assert.All(libraries, library => Assert.NotNull(archive.GetEntry(string.Format(null, place, library))));
    }

    string ArchiveOf(string system) => Path.Combine(folder, $"Thornvale-Crest-{system}.zip");

    static void Run(string program, params string[] words)
    {
        using var process = Process.Start(new ProcessStartInfo(program, words) { RedirectStandardOutput = true })!;
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, output);
    }
}
