using System.Diagnostics;

namespace Thornvale.Robot;

/// <summary>
/// A sound device for other processes that plays into nothing, but takes as long as a real one. ALSA's own null device is always ready for
/// more, so a program would mix without pause.
/// </summary>
sealed class SoundSink : IDisposable
{
    const int SamplesPerSecond = 48_000, SampleBytes = 2 * sizeof(float), PiecesPerSecond = 100;

    readonly FileStream pipe;
    readonly PeriodicTimer clock = new(TimeSpan.FromSeconds(1.0 / PiecesPerSecond));
    readonly byte[] piece = new byte[SamplesPerSecond * SampleBytes / PiecesPerSecond];

    public SoundSink(string folder)
    {
        string path = Path.Combine(folder, "sound");
        Process.Start("mkfifo", path).WaitForExit();
        // Also for writing, so that it stays open when a program closes its end.
        pipe = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);
        Settings = Path.Combine(folder, "sound.conf");
        File.WriteAllText(Settings, $$"""
            pcm.!default { type file file "{{path}}" format raw slave.pcm { type null } }
            ctl.!default { type null }
            """);
        _ = Play();
    }

    /// <summary>How much was played so far, in seconds.</summary>
    public double Played { get; private set; }

    /// <summary>The file that ALSA_CONFIG_PATH must name.</summary>
    public string Settings { get; }

    public void Dispose()
    {
        pipe.Write(piece); // ends a read that waits
        clock.Dispose();
    }

    async Task Play()
    {
        await using (pipe)
            while (await clock.WaitForNextTickAsync()) Played += await pipe.ReadAsync(piece) / (double)(SamplesPerSecond * SampleBytes);
    }
}
