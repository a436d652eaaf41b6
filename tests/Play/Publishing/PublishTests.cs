/*
 * Publishes the desktop program into a temporary folder and plays the start of the game from
 * there, up to the first tutorial. This shows that the published folder holds what the program
 * needs to run. The folder is deleted when the test ends.
 */
using System.Diagnostics;
using System.Reflection;

namespace Thornvale.Play.Tests.Publishing;

public sealed class PublishTests : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    readonly string folder = Directory.CreateTempSubdirectory("published").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [LinuxFact]
    public async Task The_published_program_plays_outside_the_checkout()
    {
        string project = Path.Combine(ContentFolder.Default.Path, "..", "src", "Desktop");
        string configuration = typeof(PublishTests).Assembly.GetCustomAttribute<AssemblyConfigurationAttribute>()!.Configuration;
        // With --no-build the publish uses what is already compiled, so it has to name the
        // configuration that this test assembly was built in.
        string[] arguments = ["publish", project, "--no-build", "--disable-build-servers", "-c", configuration, "-o", folder];
        using (var publish = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!)
        {
            // Reading starts before the wait, because a full pipe would block the publish until
            // the time is up.
            var output = publish.StandardOutput.ReadToEndAsync();
            if (!publish.WaitForExit(Patience)) publish.Kill(entireProcessTree: true);
            Assert.True(publish.ExitCode == 0, await output);
        }
        Assert.Equal(2, Directory.GetFiles(folder, "THIRD-PARTY-NOTICES*").Length);

        using var desk = new DesktopSetup();
        using var game = new ProgramRun(desk, Path.Combine(folder, "Thornvale.Desktop.dll"));
        game.EnterAs("Rowan");
        game.Await("Tutorial SKILL_USE_RAPIER waits");
        game.FollowTutorial();
        game.Close();
    }
}
