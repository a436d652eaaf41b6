namespace Thornvale.Engine.Sounds;

/// <summary>
/// One playing sound. The game thread sets it up and requests changes, the audio thread plays it, and neither blocks. Voices are reused; a
/// generation number distinguishes old handles.
/// </summary>
sealed class Voice
{
    /// <summary>Seconds between silence and full volume. Effects only need to avoid a click.</summary>
    const float EffectFade = .005f, MusicFade = .35f, LoopFade = .8f;

    readonly Clip.Window window = new();
    volatile bool isOn, isPaused, isEnding;
    volatile Clip? samples;
    float gain, step = 1;
    double place;
    float heard; // what the gain has reached
    float fade;

    public int Life { get; private set; }
    public SoundItem Item { get; private set; } = null!;

    /// <summary>Multiplied with the volumes of its item and category.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Grows with each equal sound that was merged into this one.</summary>
    public float Crowd { get; set; } = 1;

    /// <summary>Bypasses the low-pass filter.</summary>
    public bool IsClear { get; set; }

    public double StartedAt { get; private set; }
    public bool IsOn => isOn;
    public bool IsWaiting => samples is null;
    public bool IsEnding => isEnding;

    public bool IsPaused
    {
        get => isPaused;
        set => isPaused = value;
    }

    /// <summary>Seconds from the start of the recording.</summary>
    public float Position => (float)(place / Synth.Recording.Rate);

    public void Start(SoundItem item, double now, float at)
    {
        Life++;
        (Item, StartedAt) = (item, now);
        (Volume, Pitch, Crowd) = (1, 1, 1);
        Release();
        place = at * Synth.Recording.Rate;
        bool fadesIn = item is { Loops: true, IsMusic: false };
        // A start in the middle of a sound would click.
        heard = at > 0 || fadesIn ? 0 : -1;
        fade = fadesIn ? LoopFade : EffectFade;
        isPaused = isEnding = false;
        isOn = true;
    }

    public void Give(Clip recording)
    {
        if (recording.TryHold()) samples = recording;
    }

    /// <summary>Lets go of the samples of a sound that has ended.</summary>
    public void Release()
    {
        if (samples is not { } held) return;
        samples = null;
        held.Release();
    }

    public void Set(float newGain, float newStep) => (gain, step) = (newGain, newStep);

    public void End() => isEnding = true;

    public void Drop() => isOn = false;

    /// <summary>Advances a sound without mixing it.</summary>
    public void Skip(float seconds)
    {
        if (!isOn || (isPaused && !isEnding)) return;
        place += seconds * Synth.Recording.Rate * step;
        double length = Item.Recipe.Seconds * Synth.Recording.Rate;
        if (isEnding || (place >= length && !Item.Loops)) isOn = false;
        else if (place >= length) place %= length;
    }

    /// <summary>Mixes the next samples into an interleaved stereo buffer.</summary>
    /// <param name="buffer">Reused by all voices, and replaced if it is too short.</param>
    public void AddTo(Span<float> sound, ref short[] buffer)
    {
        // The game thread may let go of the samples at any moment.
        if (!isOn || samples is not { } held || !held.TryHold()) return;
        Mix(held, sound, ref buffer);
        held.Release();
    }

    void Mix(Clip clip, Span<float> sound, ref short[] buffer)
    {
        float target = isPaused || isEnding ? 0 : gain, pace = step;
        if (heard < 0) heard = target;
        // A tune keeps the attack of its first note, and fades whenever its volume changes later.
        if (heard == target && Item.IsMusic) fade = MusicFade;
        float glide = Item.Volume / (fade * Synth.Recording.Rate);
        if (heard == 0 && target == 0)
        {
            Skip(sound.Length / 2f / Synth.Recording.Rate);
            return;
        }

        bool loops = Item.Loops;
        if (place >= clip.Frames && loops) place %= clip.Frames;
        int first = (int)place;
        // The last sample is blended with the one after it.
        int length = 2 * ((int)(place + sound.Length / 2 * (double)pace) - first + 2);
        if (buffer.Length < length) buffer = new short[length];
        var recording = buffer.AsSpan(0, length);
        clip.Read(first, recording, loops, window);
        // PERF: locals, because the compiler would store the fields for each sample.
        double next = place;
        float level = heard;
        for (int i = 0; i < sound.Length; i += 2)
        {
            if (next >= clip.Frames && !loops)
            {
                isOn = false;
                return;
            }
            int whole = (int)next, at = 2 * (whole - first);
            float between = (float)(next - whole) / short.MaxValue, rest = 1f / short.MaxValue - between;
            if (level != target) level += Math.Clamp(target - level, -glide, glide);
            sound[i] += level * (recording[at] * rest + recording[at + 2] * between);
            sound[i + 1] += level * (recording[at + 1] * rest + recording[at + 3] * between);
            next += pace;
        }
        (heard, place) = (level, loops ? next % clip.Frames : next);
    }
}

/// <summary>A handle to one sound. All operations do nothing if it has ended or never started.</summary>
public readonly struct Sound
{
    readonly Voice? voice;
    readonly int life;

    internal Sound(Voice voice)
    {
        this.voice = voice;
        life = voice.Life;
    }

    internal bool Is(Voice other) => ReferenceEquals(Alive, other);

    Voice? Alive => voice is { IsOn: true } && voice.Life == life ? voice : null;

    public string? Id => Alive?.Item.Id;

    /// <summary>Also true while paused.</summary>
    public bool Exists => Alive is not null;

    public bool IsPlaying => Alive is { IsPaused: false, IsEnding: false };

    public float Position => Alive?.Position ?? 0;

    public float Volume
    {
        get => Alive?.Volume ?? 0;
        set
        {
            if (Alive is { } sound) sound.Volume = value;
        }
    }

    /// <summary>1 is as written, 2 an octave higher and twice as fast.</summary>
    public float Pitch
    {
        get => Alive?.Pitch ?? 1;
        set
        {
            if (Alive is { } sound) sound.Pitch = value;
        }
    }

    public void Pause()
    {
        if (Alive is { } sound) sound.IsPaused = true;
    }

    public void Resume()
    {
        if (Alive is { } sound) sound.IsPaused = false;
    }

    public void Stop() => Alive?.End();
}
