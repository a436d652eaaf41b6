using Thornvale.Engine.Sounds.Synth;

namespace Thornvale.Engine.Sounds;

/// <summary>Mixes all voices. Runs on the audio thread.</summary>
public sealed class Mixer
{
    /// <summary>Samples per second and channel.</summary>
    public const int Rate = Recording.Rate;

    const float Ceiling = .95f;

    /// <summary>A lower volume cannot be heard.</summary>
    const float Silence = 1e-5f;

    /// <summary>The number of samples after which the open filter has forgotten what came before.</summary>
    const int Memory = 256;

    readonly Voice[] voices;
    float[] muffled = [];
    short[] samples = [];
    Filter left, right;
    float cutoff = SoundPlayer.Open, volume = 1;

    internal Mixer(Voice[] voices) => this.voices = voices;

    /// <summary>If set, receives what each sound adds to the mix, and when it started. For tools that measure.</summary>
    public Action<SoundItem, double, ReadOnlySpan<float>>? Meter { get; set; }

    /// <summary>Whether a device takes the samples. Otherwise sounds only keep their duration.</summary>
    public bool IsHeard { get; set; }

    internal float Volume { get; set; } = 1;
    internal float LowPass { get; set; } = SoundPlayer.Open;

    /// <param name="sound">Interleaved stereo.</param>
    public void Fill(Span<float> sound)
    {
        sound.Clear();
        if (Volume == 0 && volume < Silence)
        {
            // PERF: the power-save screen, which mutes the game, may be open all night.
            volume = 0;
            foreach (var voice in voices) voice.Skip(sound.Length / 2f / Rate);
            return;
        }
        if (muffled.Length < sound.Length) muffled = new float[sound.Length];
        var behind = muffled.AsSpan(0, sound.Length);
        behind.Clear();
        foreach (var voice in voices)
        {
            var part = voice.IsClear ? sound : behind;
            if (Meter is null) voice.AddTo(part, ref samples);
            else if (voice.IsOn) Measure(voice, part, Meter);
        }

        // The cutoff is updated once per buffer, which is often enough to sound smooth.
        cutoff += (LowPass - cutoff) * .5f;
        bool isOpen = cutoff > SoundPlayer.Open * .8f;
        left.Set(cutoff, 0);
        right.Set(cutoff, 0);
        if (!isOpen) Muffle(behind);
        for (int i = 0; i < sound.Length; i += 2)
        {
            volume += (Volume - volume) * .002f;
            sound[i] = Limit((sound[i] + behind[i]) * volume);
            sound[i + 1] = Limit((sound[i + 1] + behind[i + 1]) * volume);
        }
        // PERF: while the filter is open, it only needs the last samples, so that muffling begins without a click.
        if (isOpen) Muffle(behind[^Math.Min(Memory, behind.Length)..]);
    }

    void Muffle(Span<float> sound)
    {
        for (int i = 0; i < sound.Length; i += 2)
        {
            sound[i] = left.Run(sound[i], FilterKind.Low);
            sound[i + 1] = right.Run(sound[i + 1], FilterKind.Low);
        }
    }

    void Measure(Voice voice, Span<float> part, Action<SoundItem, double, ReadOnlySpan<float>> meter)
    {
        float[] alone = new float[part.Length];
        voice.AddTo(alone, ref samples);
        meter(voice.Item, voice.StartedAt, alone);
        for (int i = 0; i < part.Length; i++) part[i] += alone[i];
    }

    /// <summary>A soft limiter, so that many loud voices compress instead of clipping.</summary>
    static float Limit(float value)
    {
        const float knee = .5f;
        float size = MathF.Abs(value);
        return size <= knee ? value : MathF.CopySign(knee + (Ceiling - knee) * MathF.Tanh((size - knee) / (Ceiling - knee)), value);
    }
}
