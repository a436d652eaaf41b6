/*
 * Builds the release archives with the release tool, checks the contents of those for Windows,
 * macOS and Linux, and then plays the Windows one. Its three runs share one desktop and one
 * Windows setup, so each run can compare the experience it loads with what the run before logged
 * on leaving. The first run ends by closing the game and the second by signing out of Windows.
 */
using System.Diagnostics;
using System.IO.Compression;
using System.Text;

namespace Thornvale.Play.Tests.Publishing;

[Trait("Takes", "minutes")]
public sealed class ReleaseTests : IDisposable
{
    /// <summary>A build takes half a minute for each system, and several times as long beside other tests.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(15);

    readonly string folder = Directory.CreateTempSubdirectory("release").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [LinuxFact]
    public void Releases_are_complete_and_the_one_for_Windows_plays_and_saves_on_a_scaled_display()
    {
        using var desk = new DesktopSetup();
        using var windows = new WindowsSetup(desk, scaling: 1.5);
        MakeReleases();

        const string start = "How to start.txt";
        // The top entries are listed in ordinal order, where capitals precede small letters, so
        // "game" comes last here.
        AssertHolds("win-x64", [start, "Thornvale Crest.exe", "game"], "game/{0}.dll", "raylib", "libSkiaSharp", "libHarfBuzzSharp", "e_sqlite3");
        string[] libraries = ["raylib", "SkiaSharp", "HarfBuzzSharp", "e_sqlite3"];
        foreach (string system in (string[])["osx-arm64", "osx-x64"])
            AssertHolds(system, [start, "Thornvale Crest.app"], "Thornvale Crest.app/Contents/MacOS/lib{0}.dylib", libraries);
        AssertHolds("linux-x64", [start, "game", "thornvale-crest"], "game/lib{0}.so", libraries);

        // Spaces and letters of several scripts in the path test that the program starts and loads
        // its files from such a folder.
        string games = Path.Combine(folder, "Spiele, игры, 게임");
        ZipFile.ExtractToDirectory(ArchiveOf("win-x64"), games);
        string program = Path.Combine(games, "Thornvale Crest.exe");
        float experience;
        using (var game = new ProgramRun(desk, program))
        {
            game.EnterAs("Rowan");
            game.Await("Tutorial SKILL_USE_RAPIER waits");
            // The next tutorial stops the fight again.
            for (int second = 0; second < 10; second++)
            {
                // Repeated for ten seconds so that the fight goes on long enough to earn
                // experience.
                game.FollowTutorial();
                game.Play(seconds: 1);
            }
            game.Close();
            experience = game.Read(@"Rowan leaves with (\d+) experience");
            // With 0 the comparisons in the later runs would hold even if nothing had been saved.
            Assert.True(experience > 0, game.Log);
        }
        using (var game = new ProgramRun(desk, program))
        {
            game.Enter();
            Assert.Equal(experience, game.Read(@"Rowan comes with (\d+) experience"));
            game.Play(seconds: 10);
            // The session ends while the game is running, and the progress of these ten seconds
            // must still be saved; the third run checks that.
            windows.SignOut();
            experience = game.Read(@"Rowan leaves with (\d+) experience");
        }
        using (var game = new ProgramRun(desk, program))
        {
            game.Enter();
            Assert.Equal(experience, game.Read(@"Rowan comes with (\d+) experience"));
        }
    }

    void AssertHolds(string system, string[] top, string place, params string[] libraries)
    {
        using var archive = ZipFile.OpenRead(ArchiveOf(system));
        Assert.Equal(top, archive.Entries.Select(static entry => entry.FullName.Split('/')[0]).Distinct().Order(StringComparer.Ordinal));
        // The place is a pattern: "game/lib{0}.so" with "raylib" becomes "game/libraylib.so".
        // GetEntry returns null for a missing name, which fails the assertion.
        Assert.All(libraries, library => Assert.NotNull(archive.GetEntry(string.Format(null, place, library))));
        Assert.Equal(4, archive.Entries.Count(static entry => entry.Name.StartsWith("THIRD-PARTY-NOTICES", StringComparison.Ordinal)));
    }

    string ArchiveOf(string system) => Path.Combine(folder, $"Thornvale-Crest-{system}.zip");

    void MakeReleases()
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Thornvale.Release.dll");
        // Compiling ahead of time takes minutes, and changes nothing here.
        string[] words = [program, folder, "-p:PublishReadyToRun=false", "-p:RunAnalyzers=false", "--disable-build-servers"];
        using var tool = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true })!;
        var output = new StringBuilder();
        tool.OutputDataReceived += (_, line) => output.AppendLine(line.Data);
        // Reads the output while the tool runs, so a full pipe cannot block it; the text is shown
        // only if the tool fails.
        tool.BeginOutputReadLine();
        if (!tool.WaitForExit(patience))
        {
            tool.Kill(entireProcessTree: true);
            Assert.Fail("The releases are not ready.");
        }
        if (tool.ExitCode != 0) Assert.Fail($"{output}");
    }
}
