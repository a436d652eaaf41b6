using Thornvale.Engine.Sounds;
using Thornvale.Gallery;

namespace Thornvale.Loudness;

/// <summary>The measurements of one recording, as a row of a table.</summary>
static class Levels
{
    static readonly int[] Edges = [250, 1000, 2000, 5000];

    /// <summary>The last columns are the shares of energy below, between and above these frequencies.</summary>
    public static string Heading =>
        $"{"LUFS",6} {"loudest",8} {"peak dB",8}  {"<250",5} {string.Join(' ', Edges.Skip(1).Select(edge => $"{"<" + edge,5}"))} {">5000",5} %";

    public static string Of(float[] sound)
    {
        var (whole, loudest) = LoudnessMeter.Measure(sound);
        double peak = 20 * Math.Log10(sound.Max(Math.Abs) + 1e-9);
        string bands = string.Join(' ', Bands(sound).Select(static share => FormattableString.Invariant($"{100 * share,5:0.0}")));
        return FormattableString.Invariant($"{whole,6:0.0} {loudest,8:0.0} {peak,8:0.0}  {bands}");
    }

    static double[] Bands(float[] sound)
    {
        // So many pieces show the whole of a tune.
        const int most = 500;
        double[] bands = new double[Edges.Length + 1];
        int frames = sound.Length / 2, step = Math.Max(Spectrum.Window / 2, frames / most);
        for (int middle = 0; middle < frames + step; middle += step)
        {
            double[] energies = Spectrum.Around(middle, sound);
            for (int i = 0; i < energies.Length; i++) bands[Edges.Count(edge => (double)i * Mixer.Rate / Spectrum.Window >= edge)] += energies[i];
        }
        double sum = Math.Max(bands.Sum(), 1e-12);
        return [.. bands.Select(band => band / sum)];
    }
}
