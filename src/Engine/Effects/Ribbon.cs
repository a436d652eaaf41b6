/*
 * Builds one quad between each pair of neighbouring points, reusing the last edge so that the
 * pieces join without gaps.
 */
using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Effects;

/// <summary>Draws a camera-facing strip through points. The picture runs from the first point to the last.</summary>
static class Ribbon
{
    public static void Draw(DrawList list, Picture picture, ReadOnlySpan<Vector3> points, float width, Vector3 look, Ramp taper, ColorRamp colors, in Paint paint)
    {
        if (points.Length < 2) return;
        Vector3 lastLeft = default, lastRight = default;
        for (int i = 0; i < points.Length; i++)
        {
            float share = i / (points.Length - 1f);
            // The direction runs from the previous point to the next, which smooths corners; the
            // ends use their only neighbour.
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var side = Vector3.Cross(look, way);
            float length = side.Length();
            // Without a usable direction, as with coinciding points, the strip narrows to nothing
            // here and avoids a division by zero.
            side = length < 1e-5f ? Vector3.Zero : side / length * (width / 2 * taper.At(share));
            Vector3 left = points[i] + side, right = points[i] - side;
            if (i > 0)
            {
                var lit = paint with { Tint = paint.Tint * colors.At(share) };
                list.DrawQuad(picture, lastRight, right, left, lastLeft, new Area((i - 1f) / (points.Length - 1), 0, share, 1), lit);
            }
            (lastLeft, lastRight) = (left, right);
        }
    }
}
