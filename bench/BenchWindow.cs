using Thornvale.Engine.Raylib;
using Thornvale.Engine.Sounds;

namespace Thornvale.Bench;

/// <summary>The game's real window with all art cached. On Linux it opens on a virtual display, which renders in software.</summary>
sealed class BenchWindow : IDisposable
{
    readonly VirtualDisplay? display = OperatingSystem.IsLinux() ? VirtualDisplay.Start() : null;
    readonly GameWindow window;

    public BenchWindow(Loop loop)
    {
        if (display is not null) VirtualDisplay.Select(display.Name);
        window = new GameWindow(loop, "Bench");
        window.PrepareArt(ArtOrder.AllFirst);
        window.AwaitAllArt();
        if (Raylib_cs.Raylib.IsAudioDeviceReady()) return;

        // Stands in for the missing sound device, so that the samples are loaded and mixed all the same.
        loop.Sounds.Connect(new FolderFiles(Path.Combine(UserFolders.Cache, "sounds"))).GetAwaiter().GetResult();
        float[] samples = new float[2 * Mixer.Rate / Loop.FramesPerSecond];
        loop.On(Phase.Late, () => loop.Sounds.Mixer.Fill(samples));
    }

    public int DrawCalls => window.DrawCalls;

    public int FramesShown => window.FramesShown;

    public void Play() => window.Play();

    public void Dispose()
    {
        window.Dispose();
        display?.Dispose();
    }
}
