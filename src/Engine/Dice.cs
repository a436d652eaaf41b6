namespace Thornvale.Engine;

/// <summary>A random source. Rules and cosmetics use separate instances, so that a fight repeats exactly with or without drawing.</summary>
public sealed class Dice(int? seed = null)
{
#pragma warning disable RS0030 // the one place that makes random sources
    readonly Random random = seed is { } value ? new Random(value) : new Random();
#pragma warning restore RS0030

    public static Dice Rules { get; set; } = new();
    public static Dice Looks { get; set; } = new();

    /// <summary>The upper end is excluded; an empty range gives the lower end.</summary>
    public int Next(int from, int to) => to <= from ? from : random.Next(from, to);

    public int Next(int to) => Next(0, to);

    /// <summary>Both ends are included.</summary>
    public float Next(float from, float to) => from + (to - from) * (random.Next(1 << 24) / (float)((1 << 24) - 1));

    /// <summary>From 0 up to but excluding 1.</summary>
    public double NextShare() => random.NextDouble();

    public T Pick<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];
}
