/*
 * Checks when AudioOutput opens and closes the sound device, without needing real hardware. A
 * settings file in a temporary folder decides whether the ALSA library finds a device: left empty
 * there is none, with SilentDevice there is one that swallows all sound. HandClock moves only when
 * a test says so, and each call of KeepOpen lets the output act on the new time.
 */
namespace Thornvale.Engine.Raylib.Tests;

public sealed class AudioOutputTests : IDisposable
{
    const string Setting = "ALSA_CONFIG_PATH", SilentDevice = "pcm.!default { type null }\nctl.!default { type null }\n";

    readonly string folder = Directory.CreateTempSubdirectory("thornvale").FullName;
    /// <summary>
    /// Read before a test changes the variable, so that Dispose can put it back for the rest of the
    /// process.
    /// </summary>
    readonly string? usual = Environment.GetEnvironmentVariable(Setting);

    [LinuxFact]
    public void A_game_that_starts_without_a_sound_device_is_heard_once_there_is_one()
    {
        string settings = Path.Combine(folder, "sound.conf");
        File.WriteAllText(settings, "");
        Select(settings);
        SystemLog.Connect("Sounds");
        var loop = new Loop();
        var clock = new HandClock();
        int warnings = 0;
        Log.Written += Count;
        using (var output = new AudioOutput(loop.Sounds, clock))
        {
            Assert.False(loop.Sounds.Mixer.IsHeard);
            int atFirst = warnings;
            // Tried again after 5, 10 and 20 seconds, and next after 40.
            for (int second = 0; second < 35; second++) Pass(1);
            // The retries at 5, 15 and 35 seconds have failed by now, and none may have added a
            // warning to those of the start.
            Assert.Equal(atFirst, warnings);

            File.WriteAllText(settings, SilentDevice);
            // The device exists from second 35 on, but the next try is due at 35 + 40 = 75. At 74
            // it is still silent, one second later it is heard.
            Pass(39);
            Assert.False(loop.Sounds.Mixer.IsHeard);
            Pass(1);
            Assert.True(loop.Sounds.Mixer.IsHeard);

            void Pass(int seconds)
            {
                clock.Seconds += seconds;
                output.KeepOpen();
            }
        }
        // Log.Written is static and would keep calling Count after the test.
        Log.Written -= Count;

        void Count(LogLine line)
        {
            if (line.Level != LogLevel.Info) warnings++;
        }
    }

    [LinuxFact]
    public void A_game_that_stays_muted_closes_its_sound_device_until_it_is_heard_again()
    {
        string settings = Path.Combine(folder, "sound.conf");
        File.WriteAllText(settings, SilentDevice);
        Select(settings);
        var loop = new Loop();
        var clock = new HandClock();
        using var output = new AudioOutput(loop.Sounds, clock);

        // The steps share one clock. Silence begins after the first, so the device is still open 4
        // seconds later and closed at 4 + 1 = 5. Sound brings it back in the very same call, with
        // no time passing.
        Assert.True(IsOpenAfter(seconds: 60, volume: .1f));
        Assert.True(IsOpenAfter(seconds: 4, volume: 0));
        Assert.False(IsOpenAfter(seconds: 1, volume: 0));
        Assert.False(IsOpenAfter(seconds: 60, volume: 0));
        Assert.True(IsOpenAfter(seconds: 0, volume: .1f));

        bool IsOpenAfter(int seconds, float volume)
        {
            loop.Sounds.Volume = volume;
            clock.Seconds += seconds;
            output.KeepOpen();
            return loop.Sounds.Mixer.IsHeard;
        }
    }

    public void Dispose()
    {
        Select(usual ?? "");
        Directory.Delete(folder, recursive: true);
    }

    // The sound library reads the native environment, which does not see variables set through .NET.
    static void Select(string settings)
    {
        Environment.SetEnvironmentVariable(Setting, settings);
        VirtualDisplay.SetVariable(Setting, settings, 1);
    }

    sealed class HandClock : TimeProvider
    {
        public long Seconds { get; set; }

        /// <summary>
        /// One tick per second makes the timestamp equal to Seconds.
        /// </summary>
        public override long TimestampFrequency => 1;
        public override long GetTimestamp() => Seconds;
    }
}
