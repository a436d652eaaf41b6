/*
 * Builds a ribbon from the places an effect passes. Step ages the stored points, drops the expired
 * ones, then moves the newest point or adds another; Draw hands the live span to Ribbon. The two
 * arrays run in parallel up to count, oldest first, so expired points sit at the front.
 */
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>A ribbon along the effect's path. Size is its width, life the age of its tail.</summary>
sealed record TrailData : PartData
{
    public override Part Start() => new Trail(this);
}

sealed class Trail(TrailData data) : Part
{
    const int Most = 48;
    const float Interval = 1f / 60;

    // Oldest first. The newest point follows the effect until the next one is added.
    readonly Vector3[] points = new Vector3[Most];
    readonly float[] ages = new float[Most];
    int count;
    Picture? picture;

    public override bool IsAlive => count > 1;

    public override void Clear() => count = 0;

    public override void Step(in EffectClock clock, in EffectSpace space, ref Chance chance)
    {
        int gone = 0;
        for (int i = 0; i < count; i++)
            if ((ages[i] += clock.Seconds) >= data.Life.To) gone = i + 1;
        if (gone > 0) Drop(gone);
        // The points have already aged here, so a ribbon that no longer emits still shrinks until
        // IsAlive is false.
        if (!clock.IsEmitting || clock.To < data.Delay) return;

        var here = space.About(data.At).Origin;
        if (count > 0 && Vector3.DistanceSquared(points[count - 1], here) < 1e-4f) return;
        // Limits the points used at high frame rates. A moved point keeps its age, and the next is
        // added once the one before it is 1/60 s old.
        if (count > 1 && ages[count - 2] < Interval)
        {
            points[count - 1] = here;
            return;
        }
        if (count == Most) Drop(1);
        points[count] = here;
        ages[count++] = 0;
    }

    void Drop(int gone)
    {
        count -= gone;
        Array.Copy(points, gone, points, 0, count);
        Array.Copy(ages, gone, ages, 0, count);
    }

    public override void Draw(DrawList list, in EffectSpace space, in Paint paint)
    {
        picture ??= Loop.Current.Rendering.Pictures.Get(data.Picture);
        float unit = space.Up.Length();
        Ribbon.Draw(list, picture, points.AsSpan(0, count), data.Size.To * unit, space.Look, data.Grow, data.Colors, paint with { Glow = data.Glow });
    }
}
