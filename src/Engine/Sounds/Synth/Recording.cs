/*
 * Collects notes in two float channels and turns them into 16-bit samples. Recipe.Play adds the
 * notes, then calls Centre, PutInRoom and Finish, in that order, because each works on what the
 * one before left in the channels and Finish measures the final loudness. Wraps matters at each
 * stage: a loop carries notes, filter state and reverb across its seam and gets no fade at the
 * end.
 */
namespace Thornvale.Engine.Sounds.Synth;

/// <summary>A stereo buffer under construction. Samples may exceed the output range.</summary>
sealed class Recording
{
    public const int Rate = 44100;

    readonly float[] left, right;

    /// <param name="wraps">Samples past the end wrap to the start, so that a loop's last notes ring into its first.</param>
    public Recording(int length, bool wraps = false)
    {
        Length = length;
        Wraps = wraps;
        (left, right) = (new float[length], new float[length]);
    }

    public int Length { get; }
    public bool Wraps { get; }

    public void Add(int at, float toLeft, float toRight)
    {
        // The unsigned comparison catches negative positions as well as those past the end. A
        // negative one is dropped even in a loop.
        if ((uint)at >= (uint)Length)
        {
            if (!Wraps || at < 0) return;
            at %= Length;
        }
        left[at] += toLeft;
        right[at] += toRight;
    }

    public void Add(Recording other, int at, float level)
    {
        for (int done = 0; done < other.Length && (Wraps || at + done < Length);)
        {
            // Copies up to the end of the buffer, then goes on from the start. With a length of
            // 100, 30 samples at 90 go to 90..99 and then 0..19. The position must not be
            // negative.
            int to = (at + done) % Length, count = Math.Min(other.Length - done, Length - to);
            Add(other.left.AsSpan(done, count), left.AsSpan(to, count), level);
            Add(other.right.AsSpan(done, count), right.AsSpan(to, count), level);
            done += count;
        }
    }

    static void Add(ReadOnlySpan<float> from, Span<float> to, float level)
    {
        int i = 0;
        for (; i <= from.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(to[i..]) + new Vector<float>(from[i..]) * level).CopyTo(to[i..]);
        // Adds the samples left over when the length is no multiple of the vector size.
        for (; i < from.Length; i++) to[i] += from[i] * level;
    }

    /// <summary>Removes the DC offset that asymmetric waveforms leave.</summary>
    public void Centre()
    {
        foreach (float[] side in (float[][])[left, right])
        {
            Filter filter = default;
            filter.Set(25, .3f);
            // For a loop, the last second is run first and its output discarded, so the filter
            // meets sample 0 in the state the end leaves. A one-shot skips this.
            for (int i = Wraps ? Math.Max(0, Length - Rate) : Length; i < Length; i++) filter.Run(side[i], FilterKind.High);
            for (int i = 0; i < Length; i++) side[i] = filter.Run(side[i], FilterKind.High);
        }
    }

    /// <summary>Adds reverb.</summary>
    public void PutInRoom(float strength)
    {
        if (strength <= 0) return;
        // Low frequencies are kept out of the reverb, where they would boom.
        Filter thin = default;
        thin.Set(220, 0);
        // A loop is processed twice, so that its start includes the reverb of its end.
        int turns = Wraps ? 2 : 1;
        // The different spreads give the two sides unequal delays, so the reverb sounds wide.
        Room far = new(0), near = new(23);
        for (int turn = 0; turn < turns; turn++)
        {
            bool isHeard = turn == turns - 1;
            for (int i = isHeard ? 0 : Math.Max(0, Length - 3 * Rate); i < Length; i++)
            {
                float both = thin.Run(left[i] + right[i], FilterKind.High), one = far.Run(both), other = near.Run(both);
                // The first turn of a loop fills the filter and the delay lines from its last
                // three seconds, and leaves the channels untouched.
                if (!isHeard) continue;
                left[i] += one * strength;
                right[i] += other * strength;
            }
        }
    }

    /// <summary>Normalises the loudness and soft-limits peaks.</summary>
    public short[] Finish()
    {
        const float loudness = .2f, ceiling = .89f;
        const int window = Rate / 20, ending = Rate / 50;
        // The floor avoids a division by zero in silence and limits the gain to 200.
        float loudest = 1e-6f;
        for (int start = 0; start < Length; start += window)
        {
            float sum = 0;
            int end = Math.Min(start + window, Length);
            for (int i = start; i < end; i++) sum += left[i] * left[i] + right[i] * right[i];
            // The mean square over both channels. A steady .1 gives .01, hence a gain of .2 / .1 =
            // 2. A short last window is still divided by the full size, so it counts for less.
            loudest = MathF.Max(loudest, sum / window / 2);
        }

        float gain = loudness / MathF.Sqrt(loudest);
        var samples = new short[Length * 2];
        for (int i = 0; i < Length; i++)
        {
            // Fade out the tail to avoid a click.
            float now = Wraps ? gain : gain * MathF.Min(1, (float)(Length - 1 - i) / ending);
            samples[2 * i] = ToSample(left[i] * now);
            samples[2 * i + 1] = ToSample(right[i] * now);
        }
        return samples;

        static short ToSample(float value)
        {
            const float knee = .6f;
            float size = MathF.Abs(value);
            // Values up to the knee pass unchanged; above it they bend towards the ceiling without
            // passing it, so 1 becomes about .86. The slope is 1 at the knee, so there is no
            // corner.
            if (size > knee) size = knee + (ceiling - knee) * MathF.Tanh((size - knee) / (ceiling - knee));
            return (short)(MathF.CopySign(size, value) * short.MaxValue);
        }
    }

    sealed class Room(int spread)
    {
        /// <summary>
        /// The echoes run side by side and are summed; the blurs then run one after another on that
        /// sum. Unequal lengths keep the repeats from falling together.
        /// </summary>
        readonly Echo[] echoes = [.. new[] { 1557, 1617, 1491, 1422, 1277, 1356 }.Select(length => new Echo(length + spread))];
        readonly Echo[] blurs = [new(225 + spread), new(556 + spread), new(341 + spread)];

        public float Run(float input)
        {
            float sum = 0;
            foreach (var echo in echoes) sum += echo.Repeat(input * .12f, .8f, .3f);
            foreach (var blur in blurs) sum = blur.Blur(sum);
            return sum;
        }
    }

    sealed class Echo(int length)
    {
        readonly float[] line = new float[length];
        int at;
        float dull;

        public float Repeat(float input, float again, float dullness)
        {
            float output = line[at];
            // A running average inside the feedback makes high frequencies die sooner. The factor
            // again must stay below 1 for the echo to decay.
            dull = output + (dull - output) * dullness;
            line[at] = input + dull * again;
            if (++at == line.Length) at = 0;
            return output;
        }

        public float Blur(float input)
        {
            // An input of 1 comes out at once as -.5, then as 1 after one trip around the line,
            // then .5, .25 and so on, which thickens the echoes.
            float held = line[at], output = held - input * .5f;
            line[at] = input + held * .5f;
            if (++at == line.Length) at = 0;
            return output;
        }
    }
}
