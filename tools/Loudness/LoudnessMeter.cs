using Thornvale.Engine.Sounds;

namespace Thornvale.Loudness;

/// <summary>
/// Loudness of interleaved stereo as ITU-R BS.1770 defines it: the energy of blocks of .4 s, after a filter that weighs frequencies like the
/// ear. Silent blocks and those far below the average don't count.
/// </summary>
static class LoudnessMeter
{
    const int Overlap = 4, Step = Mixer.Rate / 10;
    const double SilenceGate = -70, RelativeGate = -10;

    /// <returns>Units of loudness below full scale: of all that is heard, and of the loudest block.</returns>
    public static (double Whole, double Loudest) Measure(ReadOnlySpan<float> sound)
    {
        var filter = new EarFilter();
        // A sound that is shorter than a block is followed by silence.
        double[] steps = new double[Math.Max(Overlap, sound.Length / 2 / Step)];
        for (int i = 0; i < sound.Length / 2 && i / Step < steps.Length; i++) steps[i / Step] += filter.Energy(sound[2 * i], sound[2 * i + 1]);

        List<double> blocks = [];
        for (int i = 0; i + Overlap <= steps.Length; i++) blocks.Add(steps.AsSpan(i, Overlap).ToArray().Sum() / (Overlap * Step));
        double gate = ToLoudness(Mean(SilenceGate)) + RelativeGate;
        return (ToLoudness(Mean(Math.Max(gate, SilenceGate))), ToLoudness(blocks.Max()));

        double Mean(double floor) => blocks.Where(block => ToLoudness(block) >= floor).DefaultIfEmpty().Average();
    }

    static double ToLoudness(double energy) => -.691 + 10 * Math.Log10(Math.Max(energy, 1e-12));
}

/// <summary>Weighs frequencies as the ear does. Keeps its state, so a sound can be passed in pieces.</summary>
sealed class EarFilter
{
    // The standard gives coefficients for 48 kHz; these are the analogue filters behind them.
    static readonly Biquad Head = Biquad.HighShelf(hertz: 1681.97, decibels: 4, quality: .7072), Bass = Biquad.HighPass(hertz: 38.135, quality: .5003);

    Biquad leftHead = Head, rightHead = Head, leftBass = Bass, rightBass = Bass;

    public double Energy(float left, float right)
    {
        double one = leftBass.Run(leftHead.Run(left)), other = rightBass.Run(rightHead.Run(right));
        return one * one + other * other;
    }
}

struct Biquad
{
    double b0, b1, b2, a1, a2, first, second;

    public static Biquad HighShelf(double hertz, double decibels, double quality)
    {
        double k = Math.Tan(Math.PI * hertz / Mixer.Rate), high = Math.Pow(10, decibels / 20), band = Math.Pow(high, .4997), a0 = 1 + k / quality + k * k;
        return new Biquad
        {
            b0 = (high + band * k / quality + k * k) / a0, b1 = 2 * (k * k - high) / a0, b2 = (high - band * k / quality + k * k) / a0,
            a1 = 2 * (k * k - 1) / a0, a2 = (1 - k / quality + k * k) / a0,
        };
    }

    public static Biquad HighPass(double hertz, double quality)
    {
        double k = Math.Tan(Math.PI * hertz / Mixer.Rate), a0 = 1 + k / quality + k * k;
        return new Biquad { b0 = 1, b1 = -2, b2 = 1, a1 = 2 * (k * k - 1) / a0, a2 = (1 - k / quality + k * k) / a0 };
    }

    public double Run(double input)
    {
        double output = b0 * input + first;
        first = b1 * input - a1 * output + second;
        second = b2 * input - a2 * output;
        return output;
    }
}
