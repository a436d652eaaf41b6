using System.Diagnostics;

namespace Thornvale.Play.Tests;

/// <summary>Starts the real program in a real window, on a virtual display where there is none.</summary>
public sealed class WindowTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;

    [Fact]
    public async Task The_program_opens_plays_and_quits_without_an_error()
    {
        var (code, said) = await Play("--seconds", "5");
        string log = await File.ReadAllTextAsync(Path.Combine(folder, "log.txt"));
        Assert.True(code == 0, $"code {code}\n{said}\n{log}");
        Assert.Matches(@"showed [1-9]\d+ pictures", log);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    async Task<(int Code, string Said)> Play(params string[] words)
    {
        // A loudspeaker that swallows everything, so that the sound's own thread runs too.
        string device = Path.Combine(folder, "sound.conf");
        await File.WriteAllTextAsync(device, "pcm.!default { type null }\nctl.!default { type null }\n");
        string program = Path.Combine(AppContext.BaseDirectory, "Thornvale.Desktop.dll");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", folder, .. words]) 
        {
            RedirectStandardError = true, Environment = { ["ALSA_CONFIG_PATH"] = device },
        })!;
        string said = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        return (game.ExitCode, said);
    }
}
