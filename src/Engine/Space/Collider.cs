using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Space;

/// <summary>A collider that triggers and rays can find. Disabling the component removes it from the space.</summary>
public abstract class Collider : Component
{
    /// <summary>Keeps rounding from excluding a collider that the exact test would touch.</summary>
    const float Slack = .01f;

    Vector3 min, max;
    long boundsVersion = -1;

    public Layers Layer { get; set; } = Layers.None;

    /// <summary>Its middle in its object's space.</summary>
    public Vector3 Center { get; set; }

    protected Vector3 WorldCenter => Object.ToWorld(Center);

    protected override void Enabled() => Object.Loop.Collisions.Colliders.Add(this);
    protected override void Disabled() => Object.Loop.Collisions.Colliders.Remove(this);

    /// <summary>A box that contains the whole collider.</summary>
    private protected abstract Bounds Envelope { get; }

    /// <summary>
    /// PERF: a cheap test before <see cref="Touches"/>, with which the heaviest fight runs a seventh faster. The envelope is computed once per
    /// <see cref="CollisionWorld.Version"/>.
    /// </summary>
    internal bool MayOverlap(Vector3 otherMin, Vector3 otherMax, long version)
    {
        if (boundsVersion != version)
        {
            var envelope = Envelope;
            (min, max, boundsVersion) = (envelope.Min - new Vector3(Slack), envelope.Max + new Vector3(Slack), version);
        }
        return min.X <= otherMax.X && max.X >= otherMin.X && min.Z <= otherMax.Z && max.Z >= otherMin.Z;
    }

    /// <summary>Whether a sphere swept between two points touches it.</summary>
    internal abstract bool Touches(Vector3 from, Vector3 to, float radius);

    /// <summary>The share of the ray's length at which it hits, or null.</summary>
    internal abstract float? Meets(Vector3 from, Vector3 along);
}

/// <summary>An upright capsule: units.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = .5f;

    /// <summary>From end to end, the round ends included.</summary>
    public float Height { get; set; } = 2;

    private protected override Bounds Envelope
    {
        get
        {
            var scale = Vector3.Abs(Object.WorldScale);
            float width = 2 * Radius * MathF.Max(scale.X, scale.Z);
            return new Bounds(WorldCenter, new Vector3(width, MathF.Max(width, Height * scale.Y), width));
        }
    }

    internal override bool Touches(Vector3 from, Vector3 to, float radius)
    {
        var scale = Object.WorldScale;
        float own = Radius * MathF.Max(MathF.Abs(scale.X), MathF.Abs(scale.Z));
        float half = MathF.Max(0, Height * MathF.Abs(scale.Y) / 2 - own);
        var center = WorldCenter;
        float reach = own + radius;
        return Segments.DistanceSquared(from, to, center - new Vector3(0, half, 0), center + new Vector3(0, half, 0)) <= reach * reach;
    }

    internal override float? Meets(Vector3 from, Vector3 along)
    {
        // Only the ground plane matters: the capsule is a circle seen from above.
        var center = WorldCenter;
        var offset = new Vector2(from.X - center.X, from.Z - center.Z);
        var way = new Vector2(along.X, along.Z);
        float a = way.LengthSquared(), b = Vector2.Dot(offset, way), c = offset.LengthSquared() - Radius * Radius;
        if (c <= 0) return 0;
        float root = b * b - a * c;
        if (a <= 0 || root < 0) return null;
        float share = (-b - MathF.Sqrt(root)) / a;
        return share is >= 0 and <= 1 ? share : null;
    }
}

/// <summary>A box along the world's axes: walls, props, the bounds of a background tile.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Always current, also after a move in this frame.</summary>
    public Bounds Bounds => new(WorldCenter, Vector3.Abs(Size * Object.WorldScale));

    private protected override Bounds Envelope => Bounds;

    internal override bool Touches(Vector3 from, Vector3 to, float radius)
    {
        var bounds = Bounds;
        return new Bounds(bounds.Center, bounds.Size + new Vector3(radius * 2)).Enter(from, to - from) is not null;
    }

    internal override float? Meets(Vector3 from, Vector3 along) => Bounds.Enter(from, along);
}

/// <summary>A box along the axes by its middle and its full size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size)
{
    public Vector3 Min => Center - Size / 2;
    public Vector3 Max => Center + Size / 2;

    public bool Contains(Vector3 point) =>
        Vector3.Clamp(point, Min, Max) == point;

    /// <summary>The share of the ray's length at which it enters: 0 if it starts inside, null if it misses.</summary>
    public float? Enter(Vector3 from, Vector3 along)
    {
        float first = 0, last = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            float start = from[axis], step = along[axis], min = Min[axis], max = Max[axis];
            if (MathF.Abs(step) < 1e-9f)
            {
                if (start < min || start > max) return null;
                continue;
            }
            float near = (min - start) / step, far = (max - start) / step;
            if (near > far) (near, far) = (far, near);
            first = MathF.Max(first, near);
            last = MathF.Min(last, far);
            if (first > last) return null;
        }
        return first;
    }
}

static class Segments
{
    /// <summary>The smallest squared distance between two line segments.</summary>
    public static float DistanceSquared(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Vector3 u = b - a, v = d - c, w = a - c;
        float uu = u.LengthSquared(), vv = v.LengthSquared(), uv = Vector3.Dot(u, v), uw = Vector3.Dot(u, w), vw = Vector3.Dot(v, w);
        float s, t;
        if (uu < 1e-9f)
        {
            s = 0;
            t = vv < 1e-9f ? 0 : Math.Clamp(vw / vv, 0, 1);
        }
        else if (vv < 1e-9f)
        {
            t = 0;
            s = Math.Clamp(-uw / uu, 0, 1);
        }
        else
        {
            float spread = uu * vv - uv * uv;
            s = spread < 1e-9f ? 0 : Math.Clamp((uv * vw - vv * uw) / spread, 0, 1);
            t = (uv * s + vw) / vv;
            if (t is < 0 or > 1)
            {
                t = Math.Clamp(t, 0, 1);
                s = Math.Clamp((uv * t - uw) / uu, 0, 1);
            }
        }
        return (w + u * s - v * t).LengthSquared();
    }
}
