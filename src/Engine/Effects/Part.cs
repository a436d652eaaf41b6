using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>The running state of one part of an effect. Its buffers are reused between plays.</summary>
abstract class Part
{
    /// <summary>The outline width, and the share of a shape that its light core covers.</summary>
    protected const float EdgeWidth = .07f, HeartShare = .5f;

    public abstract bool IsAlive { get; }

    /// <summary>Removes all particles at once.</summary>
    public abstract void Clear();

    /// <param name="clock">The time span of this step.</param>
    /// <param name="space">The effect's position and orientation.</param>
    public abstract void Step(in EffectClock clock, in EffectSpace space, ref Chance chance);

    public abstract void Draw(DrawList list, in EffectSpace space, in Paint paint);

    protected static Paint Lit(in Paint paint, Color color, float glow) => paint with { Tint = paint.Tint * color, Glow = glow };
}

/// <param name="From">Seconds since the effect began, at the start of the step.</param>
/// <param name="To">The same at its end.</param>
/// <param name="Length">How long the effect emits in one turn.</param>
readonly record struct EffectClock(float From, float To, float Length, bool IsEmitting, bool Loops)
{
    /// <summary>Overrides all lifetimes; 0 uses the file's values.</summary>
    public float Life { get; init; }

    public float Seconds => To - From;

    /// <summary>How many times this step passed a moment of the effect's time. A loop passes it once per cycle.</summary>
    public int CountOf(float moment)
    {
        if (!IsEmitting) return 0;
        if (!Loops) return moment >= From && moment < To ? 1 : 0;
        float turn = MathF.Max(Length, 1e-3f);
        moment %= turn;
        return (int)MathF.Ceiling((To - moment) / turn) - (int)MathF.Ceiling((From - moment) / turn);
    }
}

/// <summary>The plane of an effect, in world or screen space.</summary>
/// <param name="Ahead">The unit vector in which the effect points.</param>
/// <param name="Up">The unit vector up.</param>
/// <param name="Look">The view direction, for ribbons that face the camera.</param>
readonly record struct EffectSpace(Vector3 Origin, Vector3 Ahead, Vector3 Up, Vector3 Look)
{
    /// <summary>The unit vector up on screen. <see cref="Up"/> tilts when the effect points into the screen.</summary>
    public Vector3 Rise { get; init; } = Up;

    /// <summary>The unit vector perpendicular to <see cref="Rise"/>, on the side to which the effect points.</summary>
    public Vector3 Side { get; init; } = Ahead;

    public Vector3 At(Vector2 point) => Origin + Ahead * point.X + Up * point.Y;

    /// <summary>The same space with its origin moved forward and up.</summary>
    public EffectSpace About(Vector2 place) => this with { Origin = Origin + Ahead * place.X + Rise * place.Y };

    public static EffectSpace Flat(in Matrix4x4 place) => new(
        place.Translation, new Vector3(place.M11, place.M12, place.M13), new Vector3(place.M21, place.M22, place.M23), Vector3.UnitZ);
}
