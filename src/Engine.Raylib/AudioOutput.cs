using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Thornvale.Engine.Sounds;

namespace Thornvale.Engine.Raylib;

/// <summary>Streams a loop's mixer to the sound device. Without a device the game runs silently.</summary>
sealed unsafe class AudioOutput : IDisposable
{
    /// <summary>Samples per buffer: few enough to keep a strike's sound in sync with its picture.</summary>
    const int Piece = 1024;

    static Mixer? mixer; // the library calls back without telling for whom

    readonly AudioStream stream;

    public AudioOutput(SoundPlayer sounds)
    {
        if (CanHaveDevice()) Window.InitAudioDevice();
        if (!Window.IsAudioDeviceReady())
        {
            Log.Info("There is no sound device: the game is silent.");
            return;
        }
        mixer = sounds.Mixer;
        _ = sounds.Connect(new FolderFiles(Path.Combine(UserFolders.Cache, "sounds")));
        Window.SetAudioStreamBufferSizeDefault(Piece);
        stream = Window.LoadAudioStream(Mixer.Rate, 32, 2);
        Window.SetAudioStreamCallback(stream, &Fill);
        Window.PlayAudioStream(stream);
    }

    public void Pause()
    {
        if (Window.IsAudioDeviceReady()) Window.PauseAudioStream(stream);
    }

    public void Resume()
    {
        if (Window.IsAudioDeviceReady()) Window.ResumeAudioStream(stream);
    }

    public void Dispose()
    {
        if (!Window.IsAudioDeviceReady()) return;
        Window.UnloadAudioStream(stream);
        Window.CloseAudioDevice();
        mixer = null;
    }

    /// <summary>Checked first, because on Linux probing for a missing device prints pages of errors.</summary>
    static bool CanHaveDevice()
    {
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")) return true;
        return new[] { "ALSA_CONFIG_PATH", "PULSE_SERVER" }.Any(name => Environment.GetEnvironmentVariable(name) is not null)
            || Path.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native"));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames)
    {
        var sound = new Span<float>(buffer, (int)frames * 2);
        if (mixer is null) sound.Clear();
        else mixer.Fill(sound);
    }
}
