using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

/// <summary>The origin of a partial fill.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clock }

/// <summary>A picture, nine-sliced if it has borders, or a solid colour if there is no picture.</summary>
public sealed class Image : Graphic
{
    Picture? picture;
    float share = 1;

    public Picture? Picture
    {
        get => picture;
        set
        {
            if (ReferenceEquals(picture, value)) return;
            picture = value;
            Object.Rect?.ContentChanged();
        }
    }

    /// <summary>Fits the picture into the rectangle instead of stretching it.</summary>
    public bool KeepsAspect { get; set; }

    public FillFrom FillFrom { get; set; }

    /// <summary>The fill amount from 0 to 1; NaN counts as 0.</summary>
    public float Share
    {
        get => share;
        set => share = value > 0 ? MathF.Min(value, 1) : 0;
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (share <= 0) return;
        var area = Rect.Local;
        var paint = PaintOf(Color);
        if (picture is null)
        {
            list.Fill(Object.World, area.At(Shown), paint);
            return;
        }

        if (KeepsAspect && picture.Size is { X: > 0, Y: > 0 } whole)
        {
            var half = whole * MathF.Min(area.Size.X / whole.X, area.Size.Y / whole.Y) / 2;
            area = new Area(area.Center - half, area.Center + half);
        }
        if (FillFrom == FillFrom.Clock) list.DrawPie(picture, Object.World, area, share, paint);
        else list.DrawSliced(picture, Object.World, area, Shown, paint);
    }

    private protected override float Measure(int axis, Rect within) => picture?.Size[axis] ?? within.Size[axis];

    Area Shown => FillFrom switch
    {
        FillFrom.Left => new Area(0, 0, share, 1),
        FillFrom.Right => new Area(1 - share, 0, 1, 1),
        FillFrom.Bottom => new Area(0, 0, 1, share),
        FillFrom.Top => new Area(0, 1 - share, 1, 1),
        _ => Area.Whole,
    };
}
