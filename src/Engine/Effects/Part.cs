using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>A running part of an effect. Its memory is kept from play to play.</summary>
abstract class Part
{
    /// <summary>The width of an outline, and the share of a shape that its heart takes.</summary>
    protected const float EdgeWidth = .07f, HeartShare = .5f;

    public abstract bool IsAlive { get; }

    /// <summary>Takes everything away at once.</summary>
    public abstract void Clear();

    /// <param name="clock">What the effect is doing in this step.</param>
    /// <param name="space">Where the effect is.</param>
    public abstract void Step(in EffectClock clock, in EffectSpace space, ref Chance chance);

    public abstract void Draw(DrawList list, in EffectSpace space, in Paint paint);

    protected static Paint Lit(in Paint paint, Color color, float glow) => paint with { Tint = paint.Tint * color, Glow = glow };
}

/// <param name="From">Seconds since the effect began, at the start of the step.</param>
/// <param name="To">The same at its end.</param>
/// <param name="Length">How long the effect emits in one turn.</param>
readonly record struct EffectClock(float From, float To, float Length, bool IsEmitting, bool Loops)
{
    /// <summary>How long everything lives, whatever the file says; 0 leaves it to the file.</summary>
    public float Life { get; init; }

    public float Seconds => To - From;

    /// <summary>How often a moment of the effect's own time came by in this step: loops have it in every turn.</summary>
    public int CountOf(float moment)
    {
        if (!IsEmitting) return 0;
        if (!Loops) return moment >= From && moment < To ? 1 : 0;
        float turn = MathF.Max(Length, 1e-3f);
        moment %= turn;
        return (int)MathF.Ceiling((To - moment) / turn) - (int)MathF.Ceiling((From - moment) / turn);
    }
}

/// <summary>The plane in which an effect lives, as vectors of the world (or of a screen).</summary>
/// <param name="Ahead">One unit in the direction in which the effect points.</param>
/// <param name="Up">One unit up.</param>
/// <param name="Look">The direction in which it is seen, for ribbons that turn their flat side to the eye.</param>
readonly record struct EffectSpace(Vector3 Origin, Vector3 Ahead, Vector3 Up, Vector3 Look)
{
    /// <summary>One unit up as the eye sees it; <see cref="Up"/> leans over when the effect points into the picture.</summary>
    public Vector3 Rise { get; init; } = Up;

    /// <summary>One unit across <see cref="Rise"/>, to the side to which the effect points.</summary>
    public Vector3 Side { get; init; } = Ahead;

    public Vector3 At(Vector2 point) => Origin + Ahead * point.X + Up * point.Y;

    /// <summary>About a place that lies so far ahead and so high above the ground, wherever the effect points.</summary>
    public EffectSpace About(Vector2 place) => this with { Origin = Origin + Ahead * place.X + Rise * place.Y };

    public static EffectSpace Flat(in Matrix4x4 place) => new(
        place.Translation, new Vector3(place.M11, place.M12, place.M13), new Vector3(place.M21, place.M22, place.M23), Vector3.UnitZ);
}
