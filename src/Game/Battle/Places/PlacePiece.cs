using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Places;

/// <summary>
/// The base of a background's pictures. They are clipped to <see cref="BGModel.Seen"/> and fade in at its left end.
/// </summary>
public abstract class PlacePiece : Visual
{
    private protected const float UnitSize = BGTemplates.UnitSize;

    const int Steps = 10;

    /// <summary>A black-out leaves this much of a dim blue, so that the scenery stays visible.</summary>
    const float Hint = .34f;

    static readonly Color Moonlight = new(.5f, .52f, 1);

    public Picture Picture { get; set; } = null!;

    /// <summary>The share of its width by which the picture of a repeating strip is moved to the right.</summary>
    public float Shift { get; set; }

    BGModel? place;

    protected override bool IsScenery => true;

    protected BGModel Place => place ??= Object.GetInParents<BGModel>()!;

    /// <summary>Applies the black-outs: the front one to all scenery, the back one to the layers behind the units.</summary>
    private protected Paint PaintOf(float alpha)
    {
        var dark = BGManager.BlackOutFrontColor;
        if (SortingLayer <= SortingLayers.Character && BGManager.BlackOutBackColor is var behind && behind.A > dark.A) dark = behind;
        if (dark.A <= 0) return new Paint(Color.White.WithAlpha(alpha));
        return new Paint(Color.Mix(Color.White, Color.Mix(dark, Moonlight, Hint), dark.A).WithAlpha(alpha));
    }

    /// <summary>
    /// Draws a tile's picture over a rectangle whose left and right edges are at these world x. Where the view is wider than the strip of three
    /// tiles, the strip begins again.
    /// </summary>
    private protected void Draw(DrawList list, in Matrix4x4 space, Area on, Area part, float left, float right)
    {
        float strip = 3 * (right - left);
        for (float way = -strip; way <= strip; way += strip)
        {
            var there = space * Matrix4x4.CreateTranslation(way, 0, 0);
            // PERF: the list also loads what is beside the view, here in another size. The inner far corner comes into view first.
            var corner = new Vector3(way < 0 ? on.Max.X : on.Min.X, on.Max.Y, 0);
            if (way == 0 || !list.IsBeside(Vector3.Transform(corner, there), 0)) DrawOnce(list, there, on, part, left + way, right + way);
        }
    }

    void DrawOnce(DrawList list, in Matrix4x4 space, Area on, Area part, float left, float right)
    {
        float seam = float.Lerp(left, right, Shift);
        if (Shift > 0) DrawUnshifted(list, space, on.At(new Area(0, 0, Shift, 1)), part.At(new Area(1 - Shift, 0, 1, 1)), left, seam);
        DrawUnshifted(list, space, on.At(new Area(Shift, 0, 1, 1)), part.At(new Area(0, 0, 1 - Shift, 1)), seam, right);
    }

    void DrawUnshifted(DrawList list, in Matrix4x4 space, Area on, Area part, float left, float right)
    {
        var seen = Place.Seen;
        if (left >= seen.To || right <= seen.From) return;
        float from = MathF.Max(left, seen.From), to = MathF.Min(right, seen.To), soft = MathF.Min(to, seen.From + Stretch.Blend);
        if (soft > from)
        {
            float step = (soft - from) / Steps;
            for (int i = 0; i < Steps; i++, from += step) Cut(list, space, from, from + step, (from + step / 2 - seen.From) / Stretch.Blend);
        }
        if (to > from) Cut(list, space, from, to, 1);

        void Cut(DrawList list, in Matrix4x4 space, float a, float b, float alpha)
        {
            var share = new Area((a - left) / (right - left), 0, (b - left) / (right - left), 1);
            list.DrawPart(Picture, space, on.At(share), part.At(share), PaintOf(alpha));
        }
    }
}
