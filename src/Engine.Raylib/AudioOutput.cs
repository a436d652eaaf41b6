using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Thornvale.Engine.Sounds;

namespace Thornvale.Engine.Raylib;

/// <summary>Streams a loop's mixer to the sound device. Without a device the game runs silently.</summary>
sealed unsafe class AudioOutput : IDisposable
{
    /// <summary>Samples per buffer: few enough to keep a strike's sound in sync with its picture.</summary>
    const int Piece = 1024;

    /// <summary>Between two tries to open a device that is gone or in use.</summary>
    static readonly TimeSpan Retry = TimeSpan.FromSeconds(5);

    static Mixer? mixer; // the library calls back without telling for whom

    AudioStream stream;
    bool isOpen;
    long? failed;

    public AudioOutput(SoundPlayer sounds)
    {
        if (CanHaveDevice()) Open();
        if (!isOpen)
        {
            Log.Info("There is no sound device: the game is silent.");
            return;
        }
        mixer = sounds.Mixer;
        _ = sounds.Connect(new FolderFiles(Path.Combine(UserFolders.Cache, "sounds")));
    }

    /// <summary>Opens the device again after <see cref="Close"/>. Call it in every frame that is seen, since a device may be missing for a while.</summary>
    public void KeepOpen()
    {
        if (isOpen || mixer is null || failed is { } before && Stopwatch.GetElapsedTime(before) < Retry) return;
        Open();
        if (!isOpen && failed is null) Log.Info("The sound device can't be opened again yet.");
        failed = isOpen ? null : Stopwatch.GetTimestamp();
    }

    /// <summary>PERF: an open device takes its samples, even if they are all silent.</summary>
    public void Close()
    {
        if (!isOpen) return;
        isOpen = false;
        Window.UnloadAudioStream(stream);
        Window.CloseAudioDevice();
        mixer?.IsHeard = false;
    }

    public void Dispose()
    {
        Close();
        mixer = null;
    }

    void Open()
    {
        Window.InitAudioDevice();
        isOpen = Window.IsAudioDeviceReady();
        if (!isOpen) return;
        Window.SetAudioStreamBufferSizeDefault(Piece);
        stream = Window.LoadAudioStream(Mixer.Rate, 32, 2);
        Window.SetAudioStreamCallback(stream, &Fill);
        Window.PlayAudioStream(stream);
        mixer?.IsHeard = true;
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
