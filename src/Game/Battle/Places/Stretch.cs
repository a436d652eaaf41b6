namespace Thornvale.Game.Battle.Places;

/// <summary>A range of world x.</summary>
public readonly record struct Stretch(float From, float To)
{
    /// <summary>The width over which one background fades into the next.</summary>
    public const float Blend = 3;

    public static readonly Stretch Everywhere = new(float.NegativeInfinity, float.PositiveInfinity);

    public bool Has(float x) => x >= From && x <= To;
}
