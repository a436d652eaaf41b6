namespace Thornvale.Engine.Drawing;

/// <summary>An axis-aligned rectangle, y up.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    /// <summary>The empty area, from which a union starts.</summary>
    public static readonly Area None = new(new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));

    /// <summary>All of something whose parts are given as shares.</summary>
    public static readonly Area Whole = new(Vector2.Zero, Vector2.One);

    public Area(float left, float bottom, float right, float top) : this(new Vector2(left, bottom), new Vector2(right, top)) { }

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public bool IsEmpty => !(Max.X > Min.X && Max.Y > Min.Y);

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public bool Contains(in Area other) => other.Min.X >= Min.X && other.Max.X <= Max.X && other.Min.Y >= Min.Y && other.Max.Y <= Max.Y;

    public bool Overlaps(in Area other) => Min.X < other.Max.X && Max.X > other.Min.X && Min.Y < other.Max.Y && Max.Y > other.Min.Y;

    public Area Union(in Area other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public Area Intersect(in Area other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    public Area Grown(Vector2 by) => new(Min - by, Max + by);

    public Vector2 At(Vector2 share) => Min + Size * share;

    /// <summary>The part with these shares of the width and the height. It is exact at 0 and 1, so that neighbours leave no gap.</summary>
    public Area At(in Area share) => new(Min * (Vector2.One - share.Min) + Max * share.Min, Min * (Vector2.One - share.Max) + Max * share.Max);

    /// <summary>The inverse of <see cref="At(Vector2)"/>.</summary>
    public Vector2 ShareOf(Vector2 point) => (point - Min) / Size;

    /// <inheritdoc cref="ShareOf(Vector2)"/>
    public Area ShareOf(in Area part) => new(ShareOf(part.Min), ShareOf(part.Max));

    /// <summary>The bounding box of this area after a transform.</summary>
    public Area Transform(in Matrix4x4 matrix)
    {
        var center = Center;
        var half = Size / 2;
        var middle = new Vector2(
            center.X * matrix.M11 + center.Y * matrix.M21 + matrix.M41,
            center.X * matrix.M12 + center.Y * matrix.M22 + matrix.M42);
        var reach = new Vector2(
            half.X * MathF.Abs(matrix.M11) + half.Y * MathF.Abs(matrix.M21),
            half.X * MathF.Abs(matrix.M12) + half.Y * MathF.Abs(matrix.M22));
        return new Area(middle - reach, middle + reach);
    }
}
