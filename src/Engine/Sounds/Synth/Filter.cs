/*
 * Run advances two state values with each sample, while Set replaces the coefficients alone, so a
 * cutoff can move during a sound. Set must come first: a default filter has a gain of 0 and gives
 * silence.
 */
namespace Thornvale.Engine.Sounds.Synth;

/// <summary>A low-, high- or band-pass filter that stays stable while its cutoff changes.</summary>
struct Filter
{
    float first, second, open, damping, gain;

    public void Set(float cutoff, float resonance)
    {
        open = MathF.Tan(MathF.PI * Math.Clamp(cutoff, 16, Recording.Rate * .45f) / Recording.Rate);
        // Damping runs from 2 down to .04, so it stays above zero.
        damping = 2 - 1.96f * Math.Clamp(resonance, 0, 1);
        gain = 1 / (1 + open * (open + damping));
    }

    public float Run(float input, FilterKind kind)
    {
        float high = (input - (damping + open) * first - second) * gain;
        float band = open * high + first;
        first = open * high + band;
        float low = open * band + second;
        second = open * band + low;
        return kind switch { FilterKind.Low => low, FilterKind.High => high, _ => band * damping };
    }
}
