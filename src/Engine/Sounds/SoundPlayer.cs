using Thornvale.Engine.Storage;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// Plays sounds by id in categories, with one slot for music and one for ambience. Equal sounds started together merge into one slightly
/// louder sound. Without an audio device sounds keep their duration but nothing is synthesised.
/// </summary>
public sealed class SoundPlayer
{
    /// <summary>The cutoff in hertz at which the low-pass filter has no audible effect.</summary>
    public const float Open = 22000;

    const int Voices = 40;

    /// <summary>Voices reserved for loops, so that a crowded moment cannot take the music's voice.</summary>
    const int KeptForLoops = 4;

    const float MaxCrowd = 1.6f, CrowdStep = .1f;

    /// <summary>An effect that is not ready within this time is dropped instead of played late.</summary>
    const float Patience = .25f;

    static readonly float[] Semitones = [.. Enumerable.Range(0, 12)];

    readonly Voice[] voices = [.. Enumerable.Range(0, Voices).Select(_ => new Voice())];
    readonly Dictionary<string, SoundGroup> groups = [];
    readonly SoundLibrary library;
    readonly GameTime time;
    readonly HashSet<string> unknown = [];
    readonly Dictionary<string, float> leftAt = [];

    /// <summary>PERF: has room for all sounds with several takes, so that it never grows during a fight.</summary>
    readonly Dictionary<string, int> lastTakes = new(capacity: 32);

    internal SoundPlayer(Func<ContentFolder> content, GameTime time)
    {
        library = new SoundLibrary(content);
        this.time = time;
        Mixer = new Mixer(voices);
    }

    /// <summary>The source that the audio device reads.</summary>
    public Mixer Mixer { get; }

    /// <summary>The master volume from 0 to 1.</summary>
    public float Volume
    {
        get => Mixer.Volume;
        set => Mixer.Volume = value;
    }

    /// <summary>The cutoff in hertz. It applies to all categories except those with <see cref="SoundGroup.StaysClear"/>.</summary>
    public float LowPass
    {
        get => Mixer.LowPass;
        set => Mixer.LowPass = value;
    }

    /// <summary>How fast the music plays. It is heard at the nearest semitone, because half a semitone off it would clash with every effect.</summary>
    public float MusicPitch { get; set; } = 1;

    public Sound Music { get; private set; }
    public Sound Ambience { get; private set; }

    /// <summary>Returns a category, creating it on first use.</summary>
    public SoundGroup this[string category]
    {
        get
        {
            if (!groups.TryGetValue(category, out var group)) groups[category] = group = new SoundGroup(category, voices);
            return group;
        }
    }

    /// <summary>Null for a sound that doesn't exist.</summary>
    public SoundItem? Find(string id) => library.Find(id);

    /// <param name="at">The start position in seconds.</param>
    public Sound Play(string id, float at = 0)
    {
        if (library.Find(id) is not { } item)
        {
            if (unknown.Add(id)) Log.Warn($"There is no sound '{id}' in content/sounds.");
            return default;
        }

        if (item.Chance < 1 && Dice.Looks.Next(0f, 1f) > item.Chance) return default;

        Voice? free = null, oldest = null, newest = null;
        int count = 0, idle = 0;
        foreach (var voice in voices)
        {
            if (!voice.IsOn)
            {
                free ??= voice;
                idle++;
                continue;
            }
            if (voice.Item.Id != id || voice.IsEnding) continue;
            count++;
            if (oldest is null || voice.StartedAt < oldest.StartedAt) oldest = voice;
            if (newest is null || voice.StartedAt > newest.StartedAt) newest = voice;
        }
        if (newest is not null && !item.Loops && time.RealTotal - newest.StartedAt < item.Gap)
        {
            newest.Crowd = MathF.Min(MaxCrowd, newest.Crowd + CrowdStep);
            return new Sound(newest);
        }
        if (count >= item.Most) oldest!.End();
        return free is null || (idle <= KeptForLoops && !item.Loops) ? default : Start(free, item, at);
    }

    /// <summary>Stops the current music and starts a tune, even if it is the same.</summary>
    /// <param name="at">The start position in seconds.</param>
    public Sound PlayMusic(string id, float at = 0)
    {
        if (Music.Id is { } before) Stop(before);
        return Music = Play(id, at);
    }

    /// <summary>The start, in seconds, of the section after the one in which the tune was last interrupted.</summary>
    public float NextPartOf(string id)
    {
        if (!leftAt.TryGetValue(id, out float left) || library.Find(id) is not { } item) return 0;
        return item.Recipe.PartEnds.SkipLast(1).FirstOrDefault(end => end > left);
    }

    /// <summary>Replaces the current ambience. The same one goes on, since a new wave begins every few seconds.</summary>
    public Sound PlayAmbience(string id)
    {
        if (Ambience.IsPlaying && Ambience.Id == id) return Ambience;
        Ambience.Stop();
        return Ambience = Play(id);
    }

    /// <summary>Paused ones don't count.</summary>
    public bool IsPlaying(string id)
    {
        foreach (var voice in voices)
            if (voice is { IsOn: true, IsPaused: false, IsEnding: false } && voice.Item.Id == id) return true;
        return false;
    }

    public void Stop(string id)
    {
        foreach (var voice in voices)
        {
            if (!voice.IsOn || voice.Item.Id != id) continue;
            if (voice.Item.Loops) leftAt[id] = voice.Position;
            voice.End();
        }
    }

    /// <summary>
    /// Loads what is about to be heard; false while something is missing. Tools call it until all is there, since their frames are shorter than a
    /// player's.
    /// </summary>
    public bool TryLoad()
    {
        bool isAllThere = true;
        foreach (var voice in voices)
            if (voice is { IsOn: true, IsWaiting: true }) isAllThere &= TryLoad(voice);
        return isAllThere;
    }

    /// <summary>Returns all samples of a sound as interleaved stereo, or null if it does not exist. Used by tools.</summary>
    public short[]? Record(string id) => library.Find(id)?.Recipe.Play();

    public IEnumerable<string> Ids => library.Ids;

    /// <summary>The ids of all sounds that have samples of their own.</summary>
    public IEnumerable<string> OwnIds => Ids.Where(id => library.Find(id)!.Recipe.Name == id);

    /// <summary>Reads the descriptions of all sounds, which the first one would otherwise wait for. Thread-safe.</summary>
    public void ReadItems() => _ = library.Ids;

    /// <summary>Starts synthesising all sounds in the background, once an audio device exists.</summary>
    /// <param name="cache">Keeps them for the next start.</param>
    /// <returns>Completes when all are ready; it need not be awaited.</returns>
    public Task Connect(IFileStore? cache = null)
    {
        Mixer.IsHeard = true;
        return library.PrepareAll(cache);
    }

    internal void Step()
    {
        foreach (var voice in voices)
        {
            if (!voice.IsOn)
            {
                voice.Release();
                continue;
            }
            if (!Mixer.IsHeard)
            {
                voice.Skip(time.RealDelta);
            }
            else if (voice.IsWaiting && !TryLoad(voice) && !voice.Item.Loops && time.RealTotal - voice.StartedAt > Patience)
            {
                voice.Drop();
            }
            Tune(voice);
        }
    }

    Sound Start(Voice voice, SoundItem item, float at)
    {
        if (item.Takes.Count > 0) item = PickTake(item);
        float shift = item.Among.Count > 0 ? item.Among[Dice.Looks.Next(0, item.Among.Count)] : 0;
        if (item.Vary > 0) shift += Dice.Looks.Next(-item.Vary, item.Vary);

        voice.Start(item, time.RealTotal, at);
        voice.Pitch = Synth.Pitch.Shift(shift);
        if (Mixer.IsHeard) TryLoad(voice);
        Tune(voice);
        return new Sound(voice);
    }

    /// <summary>Any but the last one, since an exact repetition sounds mechanical.</summary>
    SoundItem PickTake(SoundItem item)
    {
        int count = item.Takes.Count + 1, take = (lastTakes.GetValueOrDefault(item.Id) + Dice.Looks.Next(1, count)) % count;
        lastTakes[item.Id] = take;
        return take == 0 ? item : item.Takes[take - 1];
    }

    bool TryLoad(Voice voice)
    {
        if (library.TryTake(voice.Item) is not { } samples) return false;
        voice.Give(samples);
        return true;
    }

    void Tune(Voice voice)
    {
        var item = voice.Item;
        var group = this[item.Category];
        bool isMusic = Music.Is(voice) || item.IsMusic;
        voice.IsClear = group.StaysClear;
        float speed = item.Scale.Length > 0 ? Synth.Pitch.Snap(voice.Pitch, item.Scale) : voice.Pitch;
        if (isMusic) speed *= Synth.Pitch.Snap(MusicPitch, Semitones);
        voice.Set(item.Volume * group.Volume * voice.Volume * voice.Crowd, item.Speed * speed);
    }
}

/// <summary>All sounds of one category.</summary>
public sealed class SoundGroup
{
    readonly string name;
    readonly Voice[] voices;

    internal SoundGroup(string name, Voice[] voices)
    {
        this.name = name;
        this.voices = voices;
        StaysClear = name.EndsWith("_UI", StringComparison.Ordinal);
    }

    public float Volume { get; set; } = 1;

    /// <summary>Bypasses the low-pass filter. True by default for interface sounds.</summary>
    public bool StaysClear { get; set; }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    public void Stop()
    {
        foreach (var voice in voices)
            if (Holds(voice)) voice.End();
    }

    void SetPaused(bool isPaused)
    {
        foreach (var voice in voices)
            if (Holds(voice)) voice.IsPaused = isPaused;
    }

    bool Holds(Voice voice) => voice.IsOn && voice.Item.Category == name;

    public override string ToString() => name;
}
