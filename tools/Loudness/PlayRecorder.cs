/*
 * Taps the mixer of a running loop and sorts what it plays by kind. The constructor hooks Record
 * into the loop's Late phase and Measure into the mixer. In each such phase Record has the mixer
 * fill one frame, and Measure adds the parts of that frame to their group and effect. Report reads
 * the collected samples, so it comes after the last step and needs at least one recorded frame.
 */
using System.Runtime.InteropServices;
using Thornvale.Engine;
using Thornvale.Engine.Sounds;
using Thornvale.Engine.Storage;

namespace Thornvale.Loudness;

/// <summary>Records what a player hears from now on, and keeps music, ambience and effects apart.</summary>
sealed class PlayRecorder
{
    const string Music = "music", Ambience = "ambience", Effects = "effects";

    static readonly TimeSpan LongestLoad = TimeSpan.FromSeconds(20);

    readonly SoundPlayer sounds;
    readonly float[] frame = new float[2 * Mixer.Rate / Loop.FramesPerSecond];
    readonly List<float> heard = [];
    readonly Dictionary<string, List<float>> groups = new() { [Music] = [], [Effects] = [], [Ambience] = [] };
    readonly Dictionary<string, Effect> effects = [];

    public PlayRecorder(Loop loop)
    {
        sounds = loop.Sounds;
        var making = sounds.Connect(new FolderFiles(Path.Combine(UserFolders.Cache, "sounds")));
        SpinWait.SpinUntil(() => making.IsCompleted);
        sounds.Mixer.Meter = Measure;
        loop.On(Phase.Late, Record);
    }

    /// <summary>Prints the measurements and writes the recordings.</summary>
    public void Report(string folder)
    {
        Console.WriteLine($"{"",-10} {Levels.Heading}");
        Print("all", heard);
        foreach (var (name, sound) in groups) Print(name, sound);
        double distance = LoudnessMeter.Measure([.. groups[Effects]]).Whole - LoudnessMeter.Measure([.. groups[Music]]).Whole;
        Console.WriteLine(FormattableString.Invariant($"The music lies {distance:0.0} LU below the effects.\n"));

        // The samples are interleaved stereo, hence the 2.0. 30 starts in half a minute print as
        // 60.0.
        double minutes = heard.Count / 2.0 / Mixer.Rate / 60, sum = effects.Values.Sum(static effect => effect.Energy);
        Console.WriteLine($"{"effect",-32} a minute  % of the effects' energy");
        foreach (var (id, effect) in effects.OrderByDescending(static pair => pair.Value.Energy))
            Console.WriteLine(FormattableString.Invariant($"{id,-32} {effect.Starts.Count / minutes,8:0.0}  {100 * effect.Energy / sum,5:0.0}"));

        void Print(string name, List<float> sound)
        {
            Console.WriteLine($"{name,-10} {Levels.Of([.. sound])}");
            WaveFile.Write(folder, name, [.. sound]);
        }
    }

    void Record()
    {
        // Holds up the step until the sounds are loaded, so that none is missing from the
        // recording.
        if (!SpinWait.SpinUntil(sounds.TryLoad, LongestLoad)) throw new TimeoutException("A sound can't be loaded.");
        // Silence goes in before Fill, because Measure adds to the end of these lists. It also
        // keeps silent groups as long as the others.
        foreach (var sound in groups.Values) sound.AddRange(new float[frame.Length]);
        sounds.Mixer.Fill(frame);
        heard.AddRange(frame);
        foreach (var effect in effects.Values) effect.Measure();
    }

    void Measure(SoundItem item, double startedAt, ReadOnlySpan<float> part)
    {
        // Music is tested first, whatever its category; what is neither music nor AMB counts as an
        // effect.
        string group = item.IsMusic ? Music : item.Category == "AMB" ? Ambience : Effects;
        Add(part, CollectionsMarshal.AsSpan(groups[group])[^part.Length..]);
        if (group != Effects) return;

        if (!effects.TryGetValue(item.Id, out var effect)) effects[item.Id] = effect = new Effect(frame.Length);
        // A set, so a voice that is reported in several frames with the same start counts once.
        effect.Starts.Add(startedAt);
        Add(part, effect.Frame);
    }

    static void Add(ReadOnlySpan<float> part, Span<float> sum)
    {
        for (int i = 0; i < part.Length; i++) sum[i] += part[i];
    }

    sealed class Effect(int frameLength)
    {
        readonly EarFilter filter = new();

        /// <summary>What all voices of this effect add to the current frame.</summary>
        public float[] Frame { get; } = new float[frameLength];
        public HashSet<double> Starts { get; } = [];
        public double Energy { get; private set; }

        public void Measure()
        {
            // Silent frames run through too, since the filter carries its state on. The sum isn't
            // divided by time, so long or frequent effects rank high.
            for (int i = 0; i < Frame.Length; i += 2) Energy += filter.Energy(Frame[i], Frame[i + 1]);
            // Measure adds to this array, so old samples would otherwise count again.
            Array.Clear(Frame);
        }
    }
}
