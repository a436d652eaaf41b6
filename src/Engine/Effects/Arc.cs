using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>
/// A curved band: a slash whose head runs ahead of its tail, or an expanding ring. The picture runs along the band from tail to head, with
/// its top edge outside.
/// </summary>
sealed record ArcData : PartData
{
    /// <summary>The tail's start angle and the head's end angle, in degrees counter-clockwise from forward.</summary>
    public Range Angles { get; init; } = new(0, 360);

    /// <summary>Width of the band as a share of the radius, over its life.</summary>
    public Ramp Band { get; init; } = Ramp.One;

    /// <summary>The share of its life in which the head reaches its end angle; 0 shows the full arc at once.</summary>
    public float Sweep { get; init; }

    /// <summary>Height as a share of the width. Flattened arcs appear to swing towards the viewer.</summary>
    public float Flat { get; init; } = 1;

    /// <summary>The rotation of the flattened arc in degrees.</summary>
    public Range Tilt { get; init; }

    public override Part Start() => new Arc(this);
}

sealed class Arc(ArcData data) : Part
{
    const float DegreesInAQuad = 7.5f;

    Picture? picture;
    float age;
    float life;
    float size;
    float tilt;
    bool isShown;

    public override bool IsAlive => isShown;

    /// <summary>Overrides the file's angles, so that a skill's effect matches its area.</summary>
    public Vector2? Sector { get; set; }

    public override void Clear() => isShown = false;

    public override void Step(in EffectClock clock, in EffectSpace space, ref Chance chance)
    {
        age += clock.Seconds;
        if (isShown && age >= life) isShown = false;
        if (clock.CountOf(data.Delay) == 0) return;
        isShown = true;
        age = 0;
        life = clock.Life > 0 ? clock.Life : data.Life.Pick(ref chance);
        size = data.Size.Pick(ref chance);
        tilt = data.Tilt.Pick(ref chance) * MathF.PI / 180;
    }

    public override void Draw(DrawList list, in EffectSpace space, in Paint paint)
    {
        if (!isShown) return;
        var color = data.Colors.At(age / life);
        if (data.Edge is { } edge) Draw(list, space, Lit(paint, edge.WithAlpha(color.A), data.Glow), EdgeWidth, 1);
        Draw(list, space, Lit(paint, color, data.Glow), 0, 1);
        if (data.Heart is { } heart) Draw(list, space, Lit(paint, heart.WithAlpha(color.A), data.Glow), 0, HeartShare);
    }

    /// <param name="beyond">How far the stroke extends past both sides of the band.</param>
    /// <param name="part">The share of the band that it covers, from the outside.</param>
    void Draw(DrawList list, in EffectSpace space, in Paint lit, float beyond, float part)
    {
        picture ??= Loop.Current.Rendering.Pictures.Get(data.Picture);
        float share = age / life, outer = size * data.Grow.At(share), band = data.Band.At(share) * part;
        var (from, to) = Sector is { } sector ? (sector.X, sector.Y) : (data.Angles.From, data.Angles.To);
        if (data.Sweep > 0)
        {
            // The head moves first and the tail follows.
            float head = MathF.Min(1, share / data.Sweep), tail = Math.Clamp((share - data.Sweep * .35f) / (1 - data.Sweep * .35f), 0, 1);
            head = 1 - (1 - head) * (1 - head);
            (from, to) = (from + (to - from) * tail * tail * .9f, from + (to - from) * head);
        }

        int quads = Math.Max(1, (int)MathF.Ceiling(MathF.Abs(to - from) / DegreesInAQuad));
        var (tiltSin, tiltCos) = MathF.SinCos(tilt);
        var plane = space.About(data.At);
        Vector3 lastInner = default, lastOuter = default;
        for (int i = 0; i <= quads; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / quads) * MathF.PI / 180);
            sin *= data.Flat;
            var way = new Vector2(cos * tiltCos - sin * tiltSin, cos * tiltSin + sin * tiltCos);
            // A swept band is sickle-shaped: thin at the tail, thickest just behind the head.
            float width = data.Sweep > 0 ? band * MathF.Sin(MathF.PI * MathF.Pow(i / (float)quads, 1.5f)) : band;
            float more = MathF.Min(beyond, outer * width);
            Vector3 nextInner = plane.At(way * (outer * (1 - width) - more)), nextOuter = plane.At(way * (outer + more));
            if (i > 0)
                list.DrawQuad(picture, lastInner, nextInner, nextOuter, lastOuter, new Area((i - 1f) / quads, 0, (float)i / quads, 1), lit);
            (lastInner, lastOuter) = (nextInner, nextOuter);
        }
    }
}
