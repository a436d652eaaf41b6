namespace Thornvale.Engine.Drawing;

public sealed partial class DrawList
{
    /// <summary>Draws a picture at its natural size around its pivot.</summary>
    public void Draw(Picture picture, in Matrix4x4 place, in Paint paint)
    {
        var corner = -picture.Pivot * picture.Size;
        DrawPart(picture, place, new Area(corner, corner + picture.Size), Area.Whole, paint);
    }

    /// <summary>Stretches a picture over a rectangle.</summary>
    public void Draw(Picture picture, in Matrix4x4 place, in Area on, in Paint paint) => DrawPart(picture, place, on, Area.Whole, paint);

    /// <summary>Stretches part of a picture over a rectangle, such as the fill of a bar.</summary>
    /// <param name="part">As shares of the picture.</param>
    public void DrawPart(Picture picture, in Matrix4x4 place, in Area on, in Area part, in Paint paint)
    {
        if (paint.Tint.A > 0) DrawPart(picture, new Quad(place * Projection, on), part, paint);
    }

    /// <summary>Draws a picture of a flat figure at its natural size around its pivot.</summary>
    /// <param name="place">In the figure's plane.</param>
    internal void Draw(Picture picture, in Matrix3x2 place, in Plane plane, in Paint paint)
    {
        var corner = -picture.Pivot * picture.Size;
        if (paint.Tint.A > 0) DrawPart(picture, new Quad(plane.At(place), new Area(corner, corner + picture.Size)), Area.Whole, paint);
    }

    void DrawPart(Picture picture, in Quad quad, in Area part, in Paint paint)
    {
        var units = picture.Size * part.Size;
        // An empty part has no density, and the atlas would wait for its raster forever.
        if (units.X == 0 || units.Y == 0) return;
        float density = quad.Density(units, Pixels);
        Vector4 a = quad.Origin, b = quad.At(1, 0), c = quad.At(1, 1), d = quad.At(0, 1);
        if (IsOutside(a, b, c, d)) picture.Prefetch(density);
        else Put(picture.At(density), quad, part, paint);
    }

    /// <summary>
    /// Draws a nine-slice. A picture with only left and right borders is first scaled to the height, so round ends stay round. If the
    /// rectangle is too small, all borders shrink equally. A picture without borders is stretched.
    /// </summary>
    public void DrawSliced(Picture picture, in Matrix4x4 place, in Area on, in Paint paint) => DrawSliced(picture, place, on, Area.Whole, paint);

    /// <inheritdoc cref="DrawSliced(Picture, in Matrix4x4, in Area, in Paint)"/>
    /// <param name="shown">What is shown of the stretched whole, in shares: a bar is cut off at its share.</param>
    public void DrawSliced(Picture picture, in Matrix4x4 place, in Area on, in Area shown, in Paint paint)
    {
        var cut = picture.Slice;
        if (cut.IsNone)
        {
            DrawPart(picture, place, on.At(shown), shown, paint);
            return;
        }
        var size = on.Size;
        if (paint.Tint.A <= 0 || size.X <= 0 || size.Y <= 0) return;

        var units = picture.Size;
        float scale = cut is { Top: 0, Bottom: 0 } ? size.Y / units.Y : cut is { Left: 0, Right: 0 } ? size.X / units.X : 1;
        if (cut.Left + cut.Right > 0) scale = MathF.Min(scale, size.X / (cut.Left + cut.Right));
        if (cut.Top + cut.Bottom > 0) scale = MathF.Min(scale, size.Y / (cut.Top + cut.Bottom));

        Span<float> columns = [0, cut.Left * scale / size.X, 1 - cut.Right * scale / size.X, 1];
        Span<float> rows = [0, cut.Bottom * scale / size.Y, 1 - cut.Top * scale / size.Y, 1];
        Span<float> fromColumns = [0, cut.Left / units.X, 1 - cut.Right / units.X, 1];
        Span<float> fromRows = [0, cut.Bottom / units.Y, 1 - cut.Top / units.Y, 1];
        if (shown != Area.Whole)
        {
            Trim(columns, fromColumns, shown.Min.X, shown.Max.X);
            Trim(rows, fromRows, shown.Min.Y, shown.Max.Y);
        }

        var quad = new Quad(place * Projection, on);
        var raster = picture.At(quad.Density(size / scale, Pixels));
        for (int row = 0; row < 3; row++)
        {
            if (rows[row + 1] <= rows[row]) continue;
            for (int column = 0; column < 3; column++)
            {
                if (columns[column + 1] <= columns[column]) continue;
                Put(raster,
                    quad.At(columns[column], rows[row]), quad.At(columns[column + 1], rows[row]),
                    quad.At(columns[column + 1], rows[row + 1]), quad.At(columns[column], rows[row + 1]),
                    new Area(fromColumns[column], fromRows[row], fromColumns[column + 1], fromRows[row + 1]), paint);
            }
        }
    }

    /// <summary>Clamps slice boundaries to the visible range.</summary>
    static void Trim(Span<float> cuts, Span<float> from, float least, float most)
    {
        Span<float> before = stackalloc float[4], fromBefore = stackalloc float[4];
        cuts.CopyTo(before);
        from.CopyTo(fromBefore);
        for (int i = 0; i < 4; i++)
        {
            cuts[i] = Math.Clamp(before[i], least, most);
            int part = 0;
            while (part < 2 && cuts[i] > before[part + 1]) part++;
            float length = before[part + 1] - before[part];
            float share = length > 0 ? (cuts[i] - before[part]) / length : 0;
            from[i] = fromBefore[part] + (fromBefore[part + 1] - fromBefore[part]) * share;
        }
    }

    /// <summary>Draws a radial fill, clockwise from the top.</summary>
    /// <param name="share">From 0 (nothing) to 1 (all).</param>
    public void DrawPie(Picture picture, in Matrix4x4 place, in Area on, float share, in Paint paint)
    {
        if (share >= 1) DrawPart(picture, place, on, Area.Whole, paint);
        if (share is <= 0 or >= 1 || paint.Tint.A <= 0) return;

        var quad = new Quad(place * Projection, on);
        var raster = picture.At(quad.Density(picture.Size, Pixels));
        var middle = new Vector2(.5f);
        var covered = raster.Part;
        Span<float> stops =
        [
            TurnTo(covered.Max.X, covered.Max.Y), TurnTo(covered.Max.X, covered.Min.Y), TurnTo(covered.Min.X, covered.Min.Y),
            TurnTo(covered.Min.X, covered.Max.Y), 1,
        ];
        var last = RimAt(covered, 0);
        foreach (float corner in stops)
        {
            float stop = MathF.Min(share, corner);
            var next = RimAt(covered, stop);
            Add(raster.Page, At(middle), At(next), At(last), At(last), paint);
            last = next;
            if (stop >= share) return;
        }

        Corner At(Vector2 point) => new(quad.At(point), raster.UvOf(point));
    }

    /// <summary>
    /// Maps part of a picture onto four corners, counter-clockwise from the lower left. Used for trails, beams and bent strips.
    /// </summary>
    /// <param name="part">As shares of the picture.</param>
    public void DrawQuad(Picture picture, Vector3 a, Vector3 b, Vector3 c, Vector3 d, in Area part, in Paint paint) =>
        Put(picture.At(Pixels.X / Rendering.ViewSize.X), Vector4.Transform(a, Projection), Vector4.Transform(b, Projection),
            Vector4.Transform(c, Projection), Vector4.Transform(d, Projection), part, paint);

    /// <param name="pen">The glyph's origin on the baseline.</param>
    public void DrawLetter(in Glyph glyph, in Matrix4x4 place, Vector2 pen, in Paint paint)
    {
        if (glyph.Picture is not { } picture || paint.Tint.A <= 0) return;
        var min = pen + glyph.Offset;
        var toClip = place * Projection;
        var quad = new Quad(toClip, new Area(min, min + picture.Size));
        float density = quad.Density(picture.Size, Pixels);
        var raster = picture.At(density);
        if (quad.IsUpright && quad.IsEven(picture.Size, Pixels) && MathF.Abs(density - raster.Density) < .01f * density)
        {
            // Snap the pen to a pixel row, the same one for the whole line, or the text would blur.
            var view = Pixels / 2;
            var at = Vector4.Transform(new Vector3(pen, 0), toClip);
            int quarters = (int)MathF.Round((at.X + 1) * view.X * 4);
            raster = picture.At(density, quarters & 3);
            var corner = new Vector2(quarters >> 2, MathF.Round((at.Y + 1) * view.Y)) + raster.FromPen;
            Vector2 from = corner / view - Vector2.One, to = (corner + raster.Pixels) / view - Vector2.One;
            Vector2 uvFrom = raster.LowerLeft, uvTo = raster.UpperRight;
            Add(raster.Page,
                new Corner(new Vector4(from, at.Z, 1), uvFrom), new Corner(new Vector4(to.X, from.Y, at.Z, 1), uvFrom with { X = uvTo.X }),
                new Corner(new Vector4(to, at.Z, 1), uvTo), new Corner(new Vector4(from.X, to.Y, at.Z, 1), uvTo with { X = uvFrom.X }), paint);
            return;
        }
        Put(raster, quad, Area.Whole, paint);
    }

    /// <summary>All within a distance of a point lies to the left or the right of the view.</summary>
    public bool IsBeside(Vector3 point, float distance)
    {
        var toClip = Projection;
        Vector3 aside = new(toClip.M11, toClip.M21, toClip.M31), ahead = new(toClip.M14, toClip.M24, toClip.M34);
        float reach = distance * Vector3.Dot(Vector3.Abs(aside) + Vector3.Abs(ahead), Vector3.One);
        return MathF.Abs(Vector3.Dot(point, aside) + toClip.M41) > Vector3.Dot(point, ahead) + toClip.M44 + reach;
    }

    /// <summary>Draws a solid rectangle.</summary>
    public void Fill(in Matrix4x4 place, in Area on, in Paint paint)
    {
        var quad = new Quad(place * Projection, on);
        Corner a = new(quad.Origin, WhiteSpot), b = new(quad.At(1, 0), WhiteSpot), c = new(quad.At(1, 1), WhiteSpot), d = new(quad.At(0, 1), WhiteSpot);
        int before = vertexCount;
        Add(Math.Max(page, 0), a, b, c, d, paint);
        if (vertexCount > before && CanHide) AddSolid(a, b, c, d);
    }

    void Put(Raster raster, in Quad quad, in Area part, in Paint paint) =>
        Put(raster, quad.Origin, quad.At(1, 0), quad.At(1, 1), quad.At(0, 1), part, paint);

    void Put(Raster raster, Vector4 a, Vector4 b, Vector4 c, Vector4 d, Area part, in Paint paint)
    {
        var covered = raster.Part;
        if (!covered.Contains(part))
        {
            var inside = part.Intersect(covered);
            if (inside.IsEmpty) return;

            var (min, max) = part.ShareOf(inside);
            (a, b, c, d) = (Mix(min), Mix(new Vector2(max.X, min.Y)), Mix(max), Mix(new Vector2(min.X, max.Y)));
            part = inside;
        }

        Vector2 from = raster.UvOf(part.Min), to = raster.UvOf(part.Max);
        int before = vertexCount;
        // The parts of a bent strip would not lie where the whole has them.
        bool isFlat = (a - b + c - d).LengthSquared() < 1e-6f;
        Add(raster.Page, new Corner(a, from), new Corner(b, new Vector2(to.X, from.Y)), new Corner(c, to), new Corner(d, new Vector2(from.X, to.Y)), paint);
        if (vertexCount == before || !isFlat || raster.Solids.Count == 0 || !CanHide) return;
        for (int i = 0; i < raster.Solids.Count; i++) PutSolid(raster.Solids[i]);
        if (raster.IsOpaque) SetLastApart();

        Vector4 Mix(Vector2 share) => Vector4.Lerp(Vector4.Lerp(a, b, share.X), Vector4.Lerp(d, c, share.X), share.Y);

        Corner At(Vector2 share) => new(Mix(share), from + (to - from) * share);

        void PutSolid(in Area solid)
        {
            var inside = part.Intersect(solid);
            if (inside.IsEmpty) return;
            var (min, max) = part.ShareOf(inside);
            AddSolid(At(min), At(new Vector2(max.X, min.Y)), At(max), At(new Vector2(min.X, max.Y)));
        }
    }

    /// <summary>The point where a ray from the centre, turned clockwise from the top, leaves a part of the unit square.</summary>
    static Vector2 RimAt(in Area part, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        float wide = sin > 0 ? (part.Max.X - .5f) / sin : sin < 0 ? (part.Min.X - .5f) / sin : float.MaxValue;
        float tall = cos > 0 ? (part.Max.Y - .5f) / cos : cos < 0 ? (part.Min.Y - .5f) / cos : float.MaxValue;
        return new Vector2(.5f) + new Vector2(sin, cos) * MathF.Max(0, MathF.Min(wide, tall));
    }

    /// <summary>The clockwise angle of a point from the top, in turns around the centre.</summary>
    static float TurnTo(float x, float y)
    {
        float turn = MathF.Atan2(x - .5f, y - .5f) / MathF.Tau;
        return turn < 0 ? turn + 1 : turn;
    }

    /// <summary>The x-y plane of a space, seen in clip space: its origin and one unit to the right and up.</summary>
    internal readonly record struct Plane(Vector4 Origin, Vector4 Right, Vector4 Up)
    {
        public Plane(in Matrix4x4 toClip) : this(
            new Vector4(toClip.M41, toClip.M42, toClip.M43, toClip.M44), new Vector4(toClip.M11, toClip.M12, toClip.M13, toClip.M14),
            new Vector4(toClip.M21, toClip.M22, toClip.M23, toClip.M24))
        { }

        public Vector4 At(Vector2 point) => Origin + Right * point.X + Up * point.Y;

        /// <summary>The same plane, moved and turned within itself.</summary>
        public Plane At(in Matrix3x2 place) =>
            new(At(place.Translation), Right * place.M11 + Up * place.M12, Right * place.M21 + Up * place.M22);
    }

    /// <summary>A rectangle in clip space: one corner and two edge vectors.</summary>
    readonly struct Quad(in Plane plane, in Area on)
    {
        readonly Vector4 right = plane.Right * on.Size.X, up = plane.Up * on.Size.Y;

        public Quad(in Matrix4x4 toClip, in Area on) : this(new Plane(toClip), on) { }

        public Vector4 Origin { get; } = plane.At(on.Min);

        /// <summary>Parallel to the screen, neither rotated nor mirrored.</summary>
        public bool IsUpright => Origin.W == 1 && right is { X: > 0, W: 0 } && up is { Y: > 0, W: 0 } && MathF.Abs(right.Y) < 1e-6f && MathF.Abs(up.X) < 1e-6f;

        /// <summary>For an upright one: scaled alike in both directions.</summary>
        public bool IsEven(Vector2 units, Vector2 pixels)
        {
            float wide = right.X * pixels.X * units.Y, tall = up.Y * pixels.Y * units.X;
            return MathF.Abs(wide - tall) < .01f * wide;
        }

        public Vector4 At(float x, float y) => Origin + right * x + up * y;

        public Vector4 At(Vector2 share) => At(share.X, share.Y);

        /// <summary>
        /// Window pixels per unit, given the rectangle's size in units. A thin strip is stretched to continue a picture's edge, so more pixels
        /// along the stretch would show nothing new.
        /// </summary>
        public float Density(Vector2 units, Vector2 pixels)
        {
            const float thin = 8;
            var middle = At(.5f, .5f);
            var half = pixels * (.5f / MathF.Max(MathF.Abs(middle.W), 1e-3f));
            var share = Vector2.One / units;
            float wide = (new Vector2(right.X, right.Y) * half * share.X).LengthSquared();
            float tall = (new Vector2(up.X, up.Y) * half * share.Y).LengthSquared();
            if (units.X < thin != units.Y < thin) return MathF.Sqrt(units.X < thin ? tall : wide);
            return MathF.Sqrt(MathF.Max(wide, tall));
        }
    }
}
