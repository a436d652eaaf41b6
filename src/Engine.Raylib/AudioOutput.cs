using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Thornvale.Engine.Sounds;

namespace Thornvale.Engine.Raylib;

/// <summary>Streams a loop's mixer to the sound device. Without a device the game runs silently.</summary>
sealed unsafe class AudioOutput : IDisposable
{
    /// <summary>Samples per buffer: few enough to keep a strike's sound in sync with its picture.</summary>
    const int Piece = 1024;

    /// <summary>After a failed try to open the device. Each further one doubles it, because a try can hold up a frame.</summary>
    static readonly TimeSpan FirstPause = TimeSpan.FromSeconds(5), LongestPause = TimeSpan.FromMinutes(5);

    /// <summary>A game that has been muted for this long closes its device. Opening it again can hold up a frame.</summary>
    static readonly TimeSpan MutedPause = TimeSpan.FromSeconds(5);

    static Mixer? mixer; // the library calls back without telling for whom

    readonly SoundPlayer sounds;
    readonly TimeProvider clock;
    AudioStream stream;
    bool isOpen;
    TimeSpan pause; // zero unless the last try has failed
    long triedAt, audibleAt;

    public AudioOutput(SoundPlayer sounds, TimeProvider clock)
    {
        (this.sounds, this.clock) = (sounds, clock);
        KeepOpen();
    }

    /// <summary>
    /// Opens the device if it is closed, unless the game is muted. Call it in every frame that is seen, since a device may be missing for a while.
    /// </summary>
    public void KeepOpen()
    {
        if (sounds.Volume > 0)
        {
            audibleAt = clock.GetTimestamp();
        }
        else if (clock.GetElapsedTime(audibleAt) >= MutedPause)
        {
            Close();
            return;
        }
        if (isOpen || pause > TimeSpan.Zero && clock.GetElapsedTime(triedAt) < pause) return;
        bool isFirstTry = pause == TimeSpan.Zero;
        if (CanHaveDevice()) Open(isFirstTry);
        if (isOpen)
        {
            if (!isFirstTry) Log.Info("There is a sound device again.");
            pause = TimeSpan.Zero;
            return;
        }
        if (isFirstTry) Log.Info("There is no sound device: the game is silent.");
        pause = isFirstTry ? FirstPause : TimeSpan.FromTicks(Math.Min(pause.Ticks * 2, LongestPause.Ticks));
        triedAt = clock.GetTimestamp();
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

    /// <param name="logsReason">Whether the library may log why it fails.</param>
    void Open(bool logsReason)
    {
        SystemLog.IsMuted = !logsReason;
        Window.InitAudioDevice();
        SystemLog.IsMuted = false;
        isOpen = Window.IsAudioDeviceReady();
        if (!isOpen) return;
        Window.SetAudioStreamBufferSizeDefault(Piece);
        stream = Window.LoadAudioStream(Mixer.Rate, 32, 2);
        Window.SetAudioStreamCallback(stream, &Fill);
        Window.PlayAudioStream(stream);
        if (mixer is null) _ = sounds.Connect(new FolderFiles(Path.Combine(UserFolders.Cache, "sounds")));
        mixer = sounds.Mixer;
        mixer.IsHeard = true;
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
