namespace Thornvale.Game.Battle.Places;

/// <summary>A part of the world from left to right.</summary>
public readonly record struct Stretch(float From, float To)
{
    /// <summary>So wide one place passes into the next.</summary>
    public const float Blend = 3;

    public static readonly Stretch Everywhere = new(float.NegativeInfinity, float.PositiveInfinity);

    public bool Has(float x) => x >= From && x <= To;
}
