/*
 * Checks sounds written as text, from the tuning of their notes to their storage in a cache. Open
 * writes the text behind two shared instruments into a temporary folder and starts a loop on it;
 * Connect then waits until the sounds are made and stored. Tests either record a sound whole or
 * fill buffers from the mixer, and Strength measures how much of one frequency is in the samples.
 * The folder is deleted after each test, cache included.
 */
using Thornvale.Engine.Sounds;

namespace Thornvale.Engine.Tests.Sounds;

public sealed class SoundFileTests : IDisposable
{
    /// <summary>
    /// The blank last line makes the text end in a line break, so that what Open appends starts on
    /// a line of its own.
    /// </summary>
    const string Instruments = """
        instrument tone
          sine 1 1 hit .01 hold 1 end .01
        instrument wire
          string 1 fade 2 soft .5 low 900

        """;

    readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    string Cache => Path.Combine(folder, "cache");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Numbers count the tones of the chord upwards from the note after "over". For F#m from a3
    /// these are a3, c#4, f#4, a4 and c#5, so 5 is 554.4 Hz; for G the first is b3, 246.9 Hz. With
    /// D/F#, R gives the f# behind the slash.
    /// </summary>
    [Theory]
    [InlineData("D", "tone 1 over a3 | 1 |", 220)]
    [InlineData("G", "tone 1 over a3 | 1 |", 246.9)]
    [InlineData("F#m", "tone 1 over a3 | 5 |", 554.4)]
    [InlineData("D/F# ", "tone 1 over a3 | R |", 370)]
    [InlineData("Bm", "tone 1 over a3 | F |", 370)]
    [InlineData("D", "tone 1 up -12 | a5 |", 440)]
    [InlineData("D", "wire 1 | a5 |", 880)]
    public void Notes_and_tones_of_chords_are_in_tune(string chord, string row, double hertz)
    {
        using var loop = Open($"music tune\n  tempo 60\n  step 4\n  bar 1\n  part A | {chord} |\n    {row}");
        short[] sound = loop.Sounds.Record("tune")!;

        // Tries 41 frequencies within 2 percent of the expected one, in steps of .1 percent; the
        // best may be two steps off. The lower bound of 100 below rejects a sound in which no
        // guess is really present.
        double strongest = Enumerable.Range(-20, 41).Select(step => hertz * (1 + step / 1000.0)).MaxBy(guess => Strength(sound, guess));
        Assert.Equal(hertz, strongest, hertz * .002);
        Assert.InRange(Strength(sound, strongest), 100, short.MaxValue);
    }

    /// <summary>
    /// A pitch of 1.2 is 3.2 semitones up, nearest to 4 in the scale. 1.95 is 11.6 up and goes to
    /// 12, the 0 of the next octave; .9 is 1.8 down and goes to -3, the 9 of the octave below.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1.2f, 4)]
    [InlineData(1.95f, 12)]
    [InlineData(.9f, -3)]
    public void Pitch_that_is_asked_for_is_moved_into_the_scale(float asked, int semitones)
    {
        using var loop = Open("sound pop scale 0,4,9\n  0 tone a4 30");
        var pop = loop.Sounds.Play("pop");
        pop.Pitch = asked;
        loop.Run(seconds: 10);
        // Position runs at the speed of the pitch, so 4 semitones up give 12.6 after 10 seconds.
        Assert.Equal(10 * MathF.Pow(2, semitones / 12f), pop.Position, .05f);
    }

    [Fact]
    public void Take_is_never_played_twice_in_a_row()
    {
        using var loop = Open("sound two\n  0 tone a4 2\nsound three\n  0 tone a4 3\nsound one or two,three\n  0 tone a4 1");
        List<int> lengths = [];
        for (int i = 0; i < 30; i++)
        {
            var sound = loop.Sounds.Play("one");
            // Counts the runs of one second until the sound is gone. The three takes differ in
            // length, so the count tells which one was played.
            for (lengths.Add(0); sound.Exists; lengths[^1]++) loop.Run(seconds: 1);
        }
        Assert.Equal(3, lengths.Distinct().Count());
        Assert.DoesNotContain(lengths.Zip(lengths.Skip(1)), static pair => pair.First == pair.Second);
    }

    /// <summary>
    /// Levels are taken .1 seconds after the start and after the silencing, relative to the full
    /// level. The values for wind are those of an even fade over .8 seconds: .1 / .8 = .125, and 1
    /// - .125 = .875. The beep starts at full level and is gone within the tenth.
    /// </summary>
    [Theory]
    [InlineData("wind", .125, .875)]
    [InlineData("tune", 1, .71)]
    [InlineData("beep", 1, 0)]
    public void Ambience_and_music_fade_when_a_screen_silences_them(string id, double whileStarting, double whileStopping)
    {
        using var loop = Open("sound wind in AMB loop 4\n  0 tone a4 4\nsound beep\n  0 tone a4 4\nmusic tune\n  tempo 15\n  step 4\n  bar 1\n  part A | D |\n    tone 1 | a4 |");
        Connect(loop);
        loop.Sounds.Play(id);
        Assert.True(SpinWait.SpinUntil(loop.Sounds.TryLoad, TimeSpan.FromSeconds(30)));
        float start = LevelAfter(.1), full = LevelAfter(1);
        loop.Sounds[loop.Sounds.Find(id)!.Category].Volume = 0;

        Assert.Equal(whileStarting, start / full, .05);
        Assert.Equal(whileStopping, LevelAfter(.1) / full, .05);
        Assert.Equal(0, LevelAfter(1));

        float LevelAfter(double seconds)
        {
            // Samples of both channels alternate, so this many values are 5 milliseconds, over two
            // periods of a4; their maximum is thus close to the peak.
            const int end = Mixer.Rate / 100;
            float[] heard = new float[2 * (int)(seconds * Mixer.Rate)];
            loop.Step();
            loop.Sounds.Mixer.Fill(heard);
            return heard[^end..].Max();
        }
    }

    [Fact]
    public async Task Cache_is_used_until_it_is_damaged_or_the_sound_is_written_otherwise()
    {
        var cache = new MemoryFiles();
        byte[] first = await Start("a4");
        // Cut short, emptied to zeros, or with its first two bytes changed: each time the same
        // bytes must be made again.
        foreach (byte[] damaged in (byte[][])[first[..100], new byte[first.Length], [1, 2, .. first[2..]]])
        {
            cache.Write("beep", damaged);
            Assert.Equal(first, await Start("a4"));
        }

        // The same change of two bytes is now accepted, because the checksum in the last four
        // bytes of the mark is made to fit. Another note still leads to a new sound.
        byte[] other = [1, 2, .. first[2..]], mark = cache.Read("beep.mark")!;
        cache.Write("beep", other);
        cache.Write("beep.mark", [.. mark[..^sizeof(uint)], .. BitConverter.GetBytes(Checksum.Of(other))]);
        Assert.Equal(other, await Start("a4"));
        Assert.NotEqual(other, await Start("b4"));

        async Task<byte[]> Start(string note)
        {
            Task making;
            // The loop is disposed before the task is awaited, so the making has to reach its end
            // without it.
            using (var loop = Open($"sound beep\n  0 tone {note}")) making = loop.Sounds.Connect(cache);
            await making;
            return cache.Read("beep")!;
        }
    }

    [Fact]
    public void Tune_read_from_the_cache_plays_on_when_the_library_drops_it()
    {
        // Together the two are longer than the library keeps.
        const string notes = "\n  tempo 1\n  step 4\n  bar 1\n  part A | D |\n    tone 1 | a4 |\n";
        using var loop = Open($"music first{notes}music second{notes}");
        Connect(loop);
        float[] heard = new float[Mixer.Rate / 10];
        var (first, second) = (loop.Sounds.Play("first"), loop.Sounds.Play("second"));
        // The length is never 0; asking for it only makes each try mix once more, until both tunes
        // are being read.
        Assert.True(SpinWait.SpinUntil(() => Mix().Length > 0 && first.Position > 0 && second.Position > 0, TimeSpan.FromSeconds(30)));
        second.Stop();
        loop.Sounds.Play("second").Stop();
        for (int i = 0; i < 10; i++) Mix();

        Assert.False(second.Exists);
        short[] sound = [.. Mix().Select(static value => (short)(value * short.MaxValue))];
        // A buffer lasts 1/20 second, which holds 22 whole periods of 440 Hz and 33 of 660 Hz. A
        // clean a4 therefore gives almost nothing at 660, while noise would show at both.
        Assert.InRange(Strength(sound, 440), Math.Max(100, 10 * Strength(sound, 660)), short.MaxValue);

        float[] Mix()
        {
            loop.Step();
            loop.Sounds.Mixer.Fill(heard);
            return heard;
        }
    }

    [LinuxFact]
    public void Each_of_several_equal_sounds_is_read_ahead()
    {
        const int piece = 2000;
        using var loop = Open("sound beep\n  0 tone a4 1");
        // Only sounds that were made before are read from files.
        for (int start = 0; start < 2; start++) Connect(loop);
        float[] heard = new float[piece];
        var first = loop.Sounds.Play("beep");
        // Time must pass before the second call, since equal sounds started together share one
        // handle.
        for (int i = 0; i < 10; i++) Mix();
        Assert.NotEqual(first, loop.Sounds.Play("beep"));
        Mix();

        // What is heard next can only come from memory.
        using (var file = new FileStream(Path.Combine(Cache, "beep"), FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) file.SetLength(0);
        Mix();
        Assert.InRange(heard.Max(), .1f, 1);

        void Mix()
        {
            // A piece holds two values per moment, so half its length is the time that the loop
            // has to run along with it.
            loop.Run(seconds: piece / 2f / Mixer.Rate);
            loop.Sounds.Mixer.Fill(heard);
        }
    }

    Loop Open(string text)
    {
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        File.WriteAllText(Path.Combine(folder, "sounds", "all.sound"), Instruments + text);
        return new Loop(new LoopSettings { Content = new ContentFolder(folder) });
    }

    void Connect(Loop loop)
    {
        var making = loop.Sounds.Connect(new FolderFiles(Cache));
        Assert.True(SpinWait.SpinUntil(() => making.IsCompleted, TimeSpan.FromSeconds(60)));
    }

    /// <summary>
    /// Correlates the left channel with one frequency. As i counts values of both channels, the
    /// moment is i / 2, and 2 * pi * hertz * (i / 2) shortens to pi * hertz * i. A steady sine of
    /// amplitude A comes out at about A / 4.
    /// </summary>
    static double Strength(short[] sound, double hertz)
    {
        var sum = Complex.Zero;
        for (int i = 0; i < sound.Length; i += 2) sum += Complex.FromPolarCoordinates(sound[i], Math.PI * hertz * i / Mixer.Rate);
        return sum.Magnitude / sound.Length;
    }
}
