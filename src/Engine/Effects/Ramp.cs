/*
 * Samples a few stops into a fixed table once, so that a lookup costs only an index. Ramp blends
 * between entries, while ColorRamp returns the entry at or below the share.
 */
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>A value over a lifetime from 0 to 1, precomputed for thousands of lookups per frame.</summary>
sealed class Ramp
{
    public const int Steps = 32;

    public static readonly Ramp One = new([1]);

    /// <summary>
    /// The extra entry lets At read the one after the last step.
    /// </summary>
    readonly float[] values = new float[Steps + 1];

    /// <param name="stops">Evenly spread over the life.</param>
    public Ramp(float[] stops)
    {
        for (int i = 0; i <= Steps; i++)
        {
            float at = i / (float)Steps * (stops.Length - 1);
            // Stops 0, 1, 0 at i = 8 give at = .5 and the value .5. A single stop fills the table;
            // an empty array throws.
            int from = Math.Min((int)at, Math.Max(0, stops.Length - 2)), to = Math.Min(from + 1, stops.Length - 1);
            values[i] = stops[from] + (stops[to] - stops[from]) * (at - from);
        }
    }

    public float At(float share)
    {
        // Staying below 1 keeps "from" at 31 or less, so from + 1 is in range.
        float at = Math.Clamp(share, 0, .9999f) * Steps;
        int from = (int)at;
        return values[from] + (values[from + 1] - values[from]) * (at - from);
    }
}

/// <inheritdoc cref="Ramp"/>
sealed class ColorRamp
{
    public static readonly ColorRamp White = new([Color.White]);

    readonly Color[] values = new Color[Ramp.Steps + 1];

    public ColorRamp(Color[] stops)
    {
        for (int i = 0; i <= Ramp.Steps; i++)
        {
            float at = i / (float)Ramp.Steps * (stops.Length - 1);
            int from = Math.Min((int)at, Math.Max(0, stops.Length - 2)), to = Math.Min(from + 1, stops.Length - 1);
            values[i] = Color.Mix(stops[from], stops[to], at - from);
        }
    }

    public Color At(float share) => values[(int)(Math.Clamp(share, 0, 1) * Ramp.Steps)];
}
