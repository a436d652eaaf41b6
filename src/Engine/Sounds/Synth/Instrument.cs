/*
 * Renders a note by letting a fresh Player for each layer add its samples to a shared Recording. A
 * Player takes raw samples from its oscillator or, for a string, from a Wire, then applies filter,
 * vowels, drive and envelope in that order. Pitch, filters and modulation depth are recalculated
 * once every Stride samples, and the envelope is interpolated between these points. LengthOf
 * decides how many samples a Player makes, so it must agree with the envelope in StrengthAt.
 */
namespace Thornvale.Engine.Sounds.Synth;

/// <summary>Synthesises notes by summing its layers.</summary>
sealed class Instrument(string name)
{
    /// <summary>ln(1000): an envelope ends at a thousandth of its level.</summary>
    const float Silence = 6.9f;

    /// <summary>The number of samples between updates of slowly changing parameters.</summary>
    const int Stride = 16;

    /// <summary>
    /// The extra entry repeats the start of the wave, so Sine can read index + 1 even from the last
    /// step.
    /// </summary>
    static readonly float[] Sines = [.. Enumerable.Range(0, 4097).Select(i => MathF.Sin(i * MathF.Tau / 4096))];

    // The first three formants of each vowel for an adult voice.
    static readonly Dictionary<char, (float A, float B, float C)> Vowels = new()
    {
        ['a'] = (800, 1150, 2900), ['e'] = (400, 1900, 2700), ['i'] = (300, 2300, 3000), ['o'] = (450, 800, 2830), ['u'] = (325, 700, 2700), ['m'] = (250, 900, 2200),
    };

    public string Name { get; } = name;
    public List<Layer> Layers { get; } = [];

    /// <summary>Adds one note to a recording.</summary>
    /// <param name="seconds">How long the note is held.</param>
    public void Play(Recording into, float pitch, float seconds, float level, int start, int seed)
    {
        // Each layer gets its own seed, so two noise layers of one note differ, yet the same note
        // seed gives the same samples again.
        for (int i = 0; i < Layers.Count; i++) new Player(Layers[i], pitch, seconds, seed * 31 + i).Add(into, level, start);
    }

    /// <summary>Seconds until the last layer is silent.</summary>
    public float LengthOf(float seconds)
    {
        float longest = 0;
        foreach (var layer in Layers) longest = MathF.Max(longest, LengthOf(layer, seconds));
        return longest;
    }

    /// <summary>
    /// A layer with only a fade ignores the held time. With a hold, a hit of .01, an end of .06 and
    /// a note of 1 second, the length is .01 + .99 + .06 = 1.06 seconds.
    /// </summary>
    static float LengthOf(Layer layer, float seconds) =>
        layer.Delay + layer.Hit + (layer.Hold is null ? layer.Fade > 0 ? layer.Fade : seconds + layer.End : MathF.Max(0, seconds - layer.Hit) + layer.End);

    /// <summary>The state of one layer while it sounds.</summary>
    struct Player(Layer layer, float pitch, float seconds, int seed)
    {
        readonly int total = (int)(LengthOf(layer, seconds) * Recording.Rate);
        uint noise = (uint)seed * 2654435761u + 12345;
        float phase, ringPhase;
        Filter filter, lowVowel, midVowel, highVowel;

        public void Add(Recording into, float level, int start)
        {
            start += (int)(layer.Delay * Recording.Rate);
            // The total includes the delay, which has just moved the start, so it is taken off
            // here.
            int length = total - (int)(layer.Delay * Recording.Rate);
            // The squares of both factors add up to 2 at any pan, which keeps the power even: the
            // centre gives 1 and 1, full right gives 0 and 1.41.
            float left = MathF.Sqrt((1 - layer.Pan) / 2) * MathF.Sqrt(2), right = MathF.Sqrt((1 + layer.Pan) / 2) * MathF.Sqrt(2);
            float hertz = layer.Fixed ?? pitch * layer.Ratio;
            var line = layer.Source == Source.String ? new Wire(Pluck(hertz), hertz, layer) : null;
            // The strength at time 0 is put in nextStrength because the first update moves it into
            // strength.
            float step = 0, strength = 0, nextStrength = StrengthAt(0), ring = 0;

            for (int i = 0; i < length; i++)
            {
                int inside = i % Stride;
                if (inside == 0)
                {
                    float now = (float)i / Recording.Rate;
                    step = StepAt(now, (float)i / length, hertz);
                    strength = nextStrength;
                    nextStrength = StrengthAt(now + (float)Stride / Recording.Rate);
                    ring = layer.Ring.Strength * (layer.Ring.Fade > 0 ? MathF.Exp(-Silence * now / layer.Ring.Fade) : 1);
                    Tune(now, (float)i / length);
                }

                float value = line?.Next(step) ?? Next(step, ring);
                if (layer.Filter != FilterKind.None) value = filter.Run(value, layer.Filter);
                if (layer.Says.Vowels.Length > 0)
                    value = 2 * lowVowel.Run(value, FilterKind.Band) + 1.2f * midVowel.Run(value, FilterKind.Band) + .5f * highVowel.Run(value, FilterKind.Band);
                // Dividing by the curve's own value at 1 keeps an input of 1 at 1, however strong
                // the drive.
                if (layer.Drive > 0) value = MathF.Tanh(value * (1 + layer.Drive * 8)) / MathF.Tanh(1 + layer.Drive * 8);
                value *= level * layer.Level * (strength + (nextStrength - strength) * inside / Stride);
                into.Add(start + i, value * left, value * right);
            }
        }

        readonly float StepAt(float now, float share, float hertz)
        {
            float semitones = layer.Bend * share;
            // After the slide's time, exp(-5) leaves less than a hundredth of the offset.
            if (layer.Slide.Seconds > 0) semitones += layer.Slide.Semitones * MathF.Exp(-5 * now / layer.Slide.Seconds);
            if (layer.Wobble.Rate > 0) semitones += layer.Wobble.Depth * Sine(now * layer.Wobble.Rate % 1);
            return hertz * Pitch.Shift(semitones) / Recording.Rate;
        }

        readonly float StrengthAt(float now)
        {
            // A hit of 0 skips the division and starts at full strength.
            float strength = now < layer.Hit ? now / layer.Hit : 1;
            float after = MathF.Max(0, now - layer.Hit), hold = layer.Hold ?? 0;
            // A plucked string decays without an envelope.
            if (layer.Fade > 0 && layer.Source != Source.String) strength *= hold + (1 - hold) * MathF.Exp(-Silence * after / layer.Fade);
            // A layer with neither hold nor fade stays at full strength until the note is
            // released; one with just a fade has no release.
            bool isHeld = layer.Hold is not null || layer.Fade <= 0;
            // The release falls in a straight line to 0 at seconds + End, which is where LengthOf
            // stops.
            if (isHeld && now > seconds) strength *= MathF.Max(0, 1 - (now - seconds) / layer.End);
            if (layer.Tremble.Rate > 0) strength *= 1 - layer.Tremble.Depth * (.5f + .5f * Sine(now * layer.Tremble.Rate % 1));
            return strength;
        }

        void Tune(float now, float share)
        {
            if (layer.Filter != FilterKind.None)
            {
                float cutoff = layer.Cutoff;
                // The cutoff glides by ratio, not by difference. From 2000 to 500 it starts at 500
                // * 4 = 2000 and is near 505 when the time is up.
                if (layer.From.Seconds > 0) cutoff *= MathF.Pow(layer.From.Cutoff / layer.Cutoff, MathF.Exp(-5 * now / layer.From.Seconds));
                filter.Set(cutoff, layer.Resonance);
            }
            var (vowels, size) = layer.Says;
            if (vowels.Length == 0) return;
            // The vowels are spread evenly over the layer's length. With "aou" and a share of .75,
            // place is 1.5, so the formants are halfway from 'o' to 'u'. A letter missing from the
            // table sounds as 'a'.
            float place = share * (vowels.Length - 1);
            int index = Math.Min((int)place, vowels.Length - 1);
            var from = Vowels.GetValueOrDefault(vowels[index], Vowels['a']);
            var to = Vowels.GetValueOrDefault(vowels[Math.Min(index + 1, vowels.Length - 1)], Vowels['a']);
            float mix = place - index;
            lowVowel.Set(size * (from.A + (to.A - from.A) * mix), .9f);
            midVowel.Set(size * (from.B + (to.B - from.B) * mix), .92f);
            highVowel.Set(size * (from.C + (to.C - from.C) * mix), .92f);
        }

        float Next(float step, float ring)
        {
            if (layer.Source == Source.Noise) return Noise();
            // Phase counts cycles, and step is the part of a cycle that passes in one sample.
            phase += step;
            phase -= MathF.Floor(phase);
            float at = phase;
            if (ring > 0)
            {
                ringPhase += step * layer.Ring.Ratio;
                ringPhase -= MathF.Floor(ringPhase);
                // The depth is in radians, so it is divided by Tau to become cycles. The sum may
                // leave the range 0 to 1 and is wrapped again for the waveforms below.
                at += ring * Sine(ringPhase) / MathF.Tau;
                at -= MathF.Floor(at);
            }
            // Saw jumps once in a cycle and is smoothed there. Square jumps at 0 and again at .5,
            // so its second correction uses a phase moved by half a cycle.
            return layer.Source switch
            {
                Source.Sine => Sine(at),
                Source.Tri => 1 - 4 * MathF.Abs(at - .5f),
                Source.Saw => 2 * at - 1 - Smooth(at, step),
                _ => (at < .5f ? 1 : -1) + Smooth(at, step) - Smooth(at < .5f ? at + .5f : at - .5f, step),
            };
        }

        /// <summary>Band-limits a discontinuity, which would alias at high notes.</summary>
        static float Smooth(float phase, float step)
        {
            // The correction is 0 except within one step of the jump. Right on it the result is
            // -1, which turns the saw's -1 into 0, the middle of the jump.
            if (phase < step)
            {
                float t = phase / step;
                return t + t - t * t - 1;
            }
            if (phase <= 1 - step) return 0;
            float back = (phase - 1) / step;
            return back * back + back + back + 1;
        }

        float Noise()
        {
            // This xorshift generator would stay at 0 if its state ever became 0.
            noise ^= noise << 13;
            noise ^= noise >> 17;
            noise ^= noise << 5;
            return (int)noise / 2147483648f;
        }

        float[] Pluck(float hertz)
        {
            // The line holds about one period: 441 Hz gives 100 samples. Wire needs a second
            // sample to blend with, hence the minimum.
            var line = new float[Math.Max(2, (int)(Recording.Rate / hertz))];
            float last = 0;
            // Each sample moves part of the way towards new noise, so a higher Soft gives a duller
            // pluck.
            for (int i = 0; i < line.Length; i++) line[i] = last += (Noise() - last) * (1.05f - layer.Soft);
            // The blending in Wire would not remove a constant offset, so the mean is subtracted
            // first.
            float mean = line.Average();
            for (int i = 0; i < line.Length; i++) line[i] = (line[i] - mean) * 1.6f;
            return line;
        }

        static float Sine(float phase)
        {
            // The phase must be at least 0 and below 1, or index + 1 falls outside the table.
            float at = phase * 4096;
            int index = (int)at;
            return Sines[index] + (Sines[index + 1] - Sines[index]) * (at - index);
        }
    }

    /// <summary>A plucked string: a burst of noise that decays in a delay line.</summary>
    sealed class Wire(float[] line, float hertz, Layer layer)
    {
        readonly float dull = .05f + layer.Soft * .45f;
        /// <summary>
        /// The loss applies once per trip around the line, and there are hertz trips a second. At
        /// 100 Hz and a fade of 1, 100 trips at .933 leave a thousandth.
        /// </summary>
        readonly float loss = MathF.Pow(10, -3 / (hertz * MathF.Max(layer.Fade, .05f)));
        float before, now, between = 1;
        int at;

        /// <summary>The delay line has a whole number of samples, so it is resampled to be in tune.</summary>
        public float Next(float step)
        {
            // Blending with the next sample shortens the period by dull samples. At 440 Hz with
            // Soft at .5, the period is 100 - .275, so each output sample advances the line by
            // about .995.
            between += (line.Length - dull) * step;
            for (; between >= 1; between--)
            {
                before = now;
                now = Turn();
            }
            return before + (now - before) * between;
        }

        float Turn()
        {
            int next = at + 1 == line.Length ? 0 : at + 1;
            float value = line[at];
            line[at] = (value * (1 - dull) + line[next] * dull) * loss;
            at = next;
            return value;
        }
    }
}
