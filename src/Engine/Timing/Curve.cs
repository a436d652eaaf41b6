namespace Thornvale.Engine.Timing;

/// <param name="SlopeIn">The incoming slope per second.</param>
/// <param name="SlopeOut">The outgoing slope per second.</param>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0)
{
    /// <summary>The easing from the previous key; if null, the slopes are used.</summary>
    public Ease? Arrival { get; init; }

    /// <summary>The value of the key before lasts up to this one.</summary>
    public bool Jumps { get; init; }
}

/// <summary>A value over time. Before its first and after its last key it keeps their values.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public static readonly Curve Straight = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>A smooth curve through the keys that never overshoots them.</summary>
    public static Curve Smooth(params CurveKey[] keys)
    {
        for (int i = 1; i < keys.Length - 1; i++)
        {
            float before = Slope(keys[i - 1], keys[i]), after = Slope(keys[i], keys[i + 1]);
            float slope = before * after > 0 ? 2 * before * after / (before + after) : 0;
            keys[i] = keys[i] with { SlopeIn = slope, SlopeOut = slope };
        }
        return new Curve(keys);
    }

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        int next = 1;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == keys.Length) return keys[^1].Value;

        ref readonly var from = ref keys[next - 1];
        ref readonly var to = ref keys[next];
        if (to.Jumps) return from.Value;
        float span = to.Time - from.Time, t = (time - from.Time) / span;
        if (to.Arrival is { } ease) return from.Value + (to.Value - from.Value) * ease.At(t);

        float t2 = t * t, t3 = t2 * t;
        return from.Value * (2 * t3 - 3 * t2 + 1) + to.Value * (3 * t2 - 2 * t3)
            + span * (from.SlopeOut * (t3 - 2 * t2 + t) + to.SlopeIn * (t3 - t2));
    }

    static float Slope(in CurveKey a, in CurveKey b) => b.Time <= a.Time ? 0 : (b.Value - a.Value) / (b.Time - a.Time);
}
