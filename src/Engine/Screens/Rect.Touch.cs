using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Screens;

// The hit testing of a rectangle.
public sealed partial class Rect
{
    /// <summary>The minimum touch size. Smaller controls get invisible padding.</summary>
    public const float SmallestTouch = 88;

    /// <summary>Blocks touches, whether visible or not. Controls set it; other elements let touches through.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>The canvas on this very object, if any.</summary>
    internal Canvas? Canvas { get; set; }

    /// <summary>A canvas without a parent rectangle always covers the view.</summary>
    bool IsHome => Canvas is not null && Parent is null;

    public bool Contains(Vector2 worldPoint) => Local.Contains(ToLocal(worldPoint));

    public Vector2 ToLocal(Vector2 worldPoint)
    {
        var point = Object.ToLocal(new Vector3(worldPoint, 0));
        return new Vector2(point.X, point.Y);
    }

    internal bool IsNear(Vector2 worldPoint) =>
        Local.Grown(Vector2.Max(Vector2.Zero, (new Vector2(SmallestTouch) - size) / 2)).Contains(ToLocal(worldPoint));

    internal void StayHome()
    {
        if (!IsHome)
        {
            Fill();
            return;
        }
        if (size != Rendering.ViewSize) Size = Rendering.ViewSize;
        var home = new Vector3(Rendering.ViewSize * pivot, Object.Position.Z);
        if (Object.Position != home) Object.Position = home;
    }
}
