using Thornvale.Engine.Sounds;

namespace Thornvale.Gallery;

public static class Spectrum
{
    /// <summary>How many samples are looked at. The frequencies are <see cref="Mixer.Rate"/> / Window apart.</summary>
    public const int Window = 2048;

    /// <summary>The energy at each frequency around a moment; a full-scale sine has 1.</summary>
    /// <param name="middle">The moment, in samples per channel from the start.</param>
    /// <param name="sound">Interleaved stereo.</param>
    public static double[] Around(int middle, ReadOnlySpan<float> sound)
    {
        var piece = new Complex[Window];
        for (int i = 0; i < Window; i++)
        {
            int at = middle - Window / 2 + i;
            double fade = .5 - .5 * Math.Cos(Math.Tau * i / Window);
            if (at >= 0 && at < sound.Length / 2) piece[i] = fade * (sound[2 * at] + sound[2 * at + 1]) / 2;
        }
        Transform(piece);
        double[] energies = new double[Window / 2];
        for (int i = 0; i < energies.Length; i++) energies[i] = Math.Pow(piece[i].Magnitude / (Window / 4), 2);
        return energies;
    }

    static void Transform(Span<Complex> values)
    {
        if (values.Length == 1) return;
        int half = values.Length / 2;
        var even = new Complex[half];
        var odd = new Complex[half];
        for (int i = 0; i < half; i++) (even[i], odd[i]) = (values[2 * i], values[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (int i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / values.Length);
            (values[i], values[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
