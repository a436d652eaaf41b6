namespace Thornvale.Engine.Drawing;

public sealed partial class DrawList
{
    static readonly Vector4 Whole = new(0, 0, 1, 1);

    /// <summary>Draws a picture at its natural size around its pivot.</summary>
    public void Draw(Picture picture, in Matrix4x4 place, in Paint paint)
    {
        var min = -picture.Pivot * picture.Size;
        DrawPart(picture, place, min, min + picture.Size, Whole, paint);
    }

    /// <summary>Stretches a picture over a rectangle.</summary>
    public void Draw(Picture picture, in Matrix4x4 place, Vector2 min, Vector2 max, in Paint paint) =>
        DrawPart(picture, place, min, max, Whole, paint);

    /// <summary>Stretches part of a picture over a rectangle, such as the fill of a bar.</summary>
    /// <param name="part">Left, bottom, right and top as shares of the picture.</param>
    public void DrawPart(Picture picture, in Matrix4x4 place, Vector2 min, Vector2 max, Vector4 part, in Paint paint)
    {
        if (paint.Tint.A <= 0) return;
        var sheet = new Sheet(place * Projection, min, max);
        var units = picture.Size * new Vector2(part.Z - part.X, part.W - part.Y);
        // An empty part has no density, and the atlas would wait for its raster forever.
        if (units.X == 0 || units.Y == 0) return;
        float density = sheet.Density(units, Pixels);
        Vector4 a = sheet.Corner, b = sheet.At(1, 0), c = sheet.At(1, 1), d = sheet.At(0, 1);
        if (IsOutside(a, b, c, d)) picture.Prefetch(density);
        else Put(picture.At(density), a, b, c, d, part, paint);
    }

    /// <summary>
    /// Draws a nine-slice. A picture with only left and right borders is first scaled to the height, so round ends stay round. If the
    /// rectangle is too small, all borders shrink equally. A picture without borders is stretched.
    /// </summary>
    public void DrawSliced(Picture picture, in Matrix4x4 place, Vector2 min, Vector2 max, in Paint paint) =>
        DrawSliced(picture, place, min, max, Whole, paint);

    /// <inheritdoc cref="DrawSliced(Picture, in Matrix4x4, Vector2, Vector2, in Paint)"/>
    /// <param name="shown">What is shown of the stretched whole, as left, bottom, right, top: a bar is cut off at its share.</param>
    public void DrawSliced(Picture picture, in Matrix4x4 place, Vector2 min, Vector2 max, Vector4 shown, in Paint paint)
    {
        var cut = picture.Slice;
        if (cut.IsNone)
        {
            var whole = max - min;
            DrawPart(picture, place, min + whole * new Vector2(shown.X, shown.Y), min + whole * new Vector2(shown.Z, shown.W), shown, paint);
            return;
        }
        var size = max - min;
        if (paint.Tint.A <= 0 || size.X <= 0 || size.Y <= 0) return;

        var units = picture.Size;
        float scale = cut is { Top: 0, Bottom: 0 } ? size.Y / units.Y : cut is { Left: 0, Right: 0 } ? size.X / units.X : 1;
        if (cut.Left + cut.Right > 0) scale = MathF.Min(scale, size.X / (cut.Left + cut.Right));
        if (cut.Top + cut.Bottom > 0) scale = MathF.Min(scale, size.Y / (cut.Top + cut.Bottom));

        Span<float> columns = [0, cut.Left * scale / size.X, 1 - cut.Right * scale / size.X, 1];
        Span<float> rows = [0, cut.Bottom * scale / size.Y, 1 - cut.Top * scale / size.Y, 1];
        Span<float> fromColumns = [0, cut.Left / units.X, 1 - cut.Right / units.X, 1];
        Span<float> fromRows = [0, cut.Bottom / units.Y, 1 - cut.Top / units.Y, 1];
        if (shown != Whole)
        {
            Trim(columns, fromColumns, shown.X, shown.Z);
            Trim(rows, fromRows, shown.Y, shown.W);
        }

        var sheet = new Sheet(place * Projection, min, max);
        var raster = picture.At(sheet.Density(size / scale, Pixels));
        for (int row = 0; row < 3; row++)
        {
            if (rows[row + 1] <= rows[row]) continue;
            for (int column = 0; column < 3; column++)
            {
                if (columns[column + 1] <= columns[column]) continue;
                Put(raster,
                    sheet.At(columns[column], rows[row]), sheet.At(columns[column + 1], rows[row]),
                    sheet.At(columns[column + 1], rows[row + 1]), sheet.At(columns[column], rows[row + 1]),
                    new Vector4(fromColumns[column], fromRows[row], fromColumns[column + 1], fromRows[row + 1]), paint);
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
    public void DrawPie(Picture picture, in Matrix4x4 place, Vector2 min, Vector2 max, float share, in Paint paint)
    {
        if (share >= 1) DrawPart(picture, place, min, max, Whole, paint);
        if (share is <= 0 or >= 1 || paint.Tint.A <= 0) return;

        var sheet = new Sheet(place * Projection, min, max);
        var raster = picture.At(sheet.Density(picture.Size, Pixels));
        var middle = new Vector2(.5f);
        var covered = raster.Part;
        Span<float> stops =
        [
            TurnTo(covered.Z, covered.W), TurnTo(covered.Z, covered.Y), TurnTo(covered.X, covered.Y), TurnTo(covered.X, covered.W), 1,
        ];
        var last = RimAt(covered, 0);
        foreach (float corner in stops)
        {
            float stop = MathF.Min(share, corner);
            var next = RimAt(covered, stop);
            Add(raster.Page, sheet.At(middle), UvOf(raster, middle), sheet.At(next), UvOf(raster, next),
                sheet.At(last), UvOf(raster, last), sheet.At(last), UvOf(raster, last), paint);
            last = next;
            if (stop >= share) return;
        }
    }

    /// <summary>
    /// Maps part of a picture onto four corners, counter-clockwise from the lower left. Used for trails, beams and bent strips.
    /// </summary>
    /// <param name="part">Left, bottom, right and top as shares of the picture.</param>
    public void DrawQuad(Picture picture, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 part, in Paint paint) =>
        Put(picture.At(Pixels.X / Rendering.ViewSize.X), Vector4.Transform(a, Projection), Vector4.Transform(b, Projection),
            Vector4.Transform(c, Projection), Vector4.Transform(d, Projection), part, paint);

    /// <param name="pen">The glyph's origin on the baseline.</param>
    public void DrawLetter(in Glyph glyph, in Matrix4x4 place, Vector2 pen, in Paint paint)
    {
        if (glyph.Picture is not { } picture || paint.Tint.A <= 0) return;
        var min = pen + glyph.Offset;
        var sheet = new Sheet(place * Projection, min, min + picture.Size);
        float density = sheet.Density(picture.Size, Pixels);
        var raster = picture.At(density);
        if (sheet.IsUpright && MathF.Abs(density - raster.Density) < .01f * density)
        {
            // Snap the pen to a pixel row, the same one for the whole line, or the text would blur.
            var view = Pixels / 2;
            var at = Vector4.Transform(new Vector3(pen, 0), place * Projection);
            int quarters = (int)MathF.Round((at.X + 1) * view.X * 4);
            raster = picture.At(density, quarters & 3);
            var corner = new Vector2(quarters >> 2, MathF.Round((at.Y + 1) * view.Y)) + raster.FromPen;
            Vector2 from = corner / view - Vector2.One, to = (corner + raster.Pixels) / view - Vector2.One;
            Add(raster.Page,
                new Vector4(from, at.Z, 1), new Vector2(raster.Uv.X, raster.Uv.W), new Vector4(to.X, from.Y, at.Z, 1), new Vector2(raster.Uv.Z, raster.Uv.W),
                new Vector4(to, at.Z, 1), new Vector2(raster.Uv.Z, raster.Uv.Y), new Vector4(from.X, to.Y, at.Z, 1), new Vector2(raster.Uv.X, raster.Uv.Y), paint);
            return;
        }
        Put(raster, sheet.Corner, sheet.At(1, 0), sheet.At(1, 1), sheet.At(0, 1), Whole, paint);
    }

    /// <summary>Draws a solid rectangle.</summary>
    public void Fill(in Matrix4x4 place, Vector2 min, Vector2 max, in Paint paint)
    {
        var sheet = new Sheet(place * Projection, min, max);
        Vector4 a = sheet.Corner, b = sheet.At(1, 0), c = sheet.At(1, 1), d = sheet.At(0, 1);
        int before = vertexCount;
        Add(Math.Max(page, 0), a, WhiteSpot, b, WhiteSpot, c, WhiteSpot, d, WhiteSpot, paint);
        if (vertexCount > before && CanHide) AddSolid(a, WhiteSpot, b, WhiteSpot, c, WhiteSpot, d, WhiteSpot);
    }

    void Put(Raster raster, Vector4 a, Vector4 b, Vector4 c, Vector4 d, Vector4 part, in Paint paint)
    {
        var covered = raster.Part;
        if (part.X < covered.X || part.Y < covered.Y || part.Z > covered.Z || part.W > covered.W)
        {
            var inside = new Vector4(
                MathF.Max(part.X, covered.X), MathF.Max(part.Y, covered.Y), MathF.Min(part.Z, covered.Z), MathF.Min(part.W, covered.W));
            if (inside.Z <= inside.X || inside.W <= inside.Y) return;

            float left = (inside.X - part.X) / (part.Z - part.X), right = (inside.Z - part.X) / (part.Z - part.X);
            float low = (inside.Y - part.Y) / (part.W - part.Y), high = (inside.W - part.Y) / (part.W - part.Y);
            (a, b, c, d) = (Mix(left, low), Mix(right, low), Mix(right, high), Mix(left, high));
            part = inside;
        }

        Vector2 from = UvOf(raster, new Vector2(part.X, part.Y)), to = UvOf(raster, new Vector2(part.Z, part.W));
        int before = vertexCount;
        // The parts of a bent strip would not lie where the whole has them.
        bool isFlat = (a - b + c - d).LengthSquared() < 1e-6f;
        if (isFlat && raster.Corners is { } corners && part == covered && corners.Area * PixelsIn(a, b, c, d) >= MinCornerArea) PutWithout(corners, paint);
        else Add(raster.Page, a, from, b, new Vector2(to.X, from.Y), c, to, d, new Vector2(from.X, to.Y), paint);
        if (vertexCount == before || !isFlat || raster.Solids.Count == 0 || !CanHide) return;
        for (int i = 0; i < raster.Solids.Count; i++) PutSolid(raster, raster.Solids[i]);
        if (raster.IsOpaque) SetLastApart();

        Vector4 Mix(float x, float y) => Vector4.Lerp(Vector4.Lerp(a, b, x), Vector4.Lerp(d, c, x), y);

        void PutWithout(Corners cut, in Paint paint)
        {
            Vector2 bottomLeft = new(cut.LowerLeft.X, 0), bottomRight = new(1 - cut.LowerRight.X, 0), rightLow = new(1, cut.LowerRight.Y),
                rightHigh = new(1, 1 - cut.UpperRight.Y), topRight = new(1 - cut.UpperRight.X, 1), topLeft = new(cut.UpperLeft.X, 1),
                leftHigh = new(0, 1 - cut.UpperLeft.Y), leftLow = new(0, cut.LowerLeft.Y);
            AddPart(bottomLeft, bottomRight, rightLow, leftLow, paint);
            AddPart(leftLow, rightLow, rightHigh, leftHigh, paint);
            AddPart(leftHigh, rightHigh, topRight, topLeft, paint);
        }

        void AddPart(Vector2 first, Vector2 second, Vector2 third, Vector2 fourth, in Paint paint) =>
            Add(raster.Page, Mix(first.X, first.Y), Vector2.Lerp(from, to, first), Mix(second.X, second.Y), Vector2.Lerp(from, to, second),
                Mix(third.X, third.Y), Vector2.Lerp(from, to, third), Mix(fourth.X, fourth.Y), Vector2.Lerp(from, to, fourth), paint);

        void PutSolid(Raster raster, Vector4 solid)
        {
            var inside = new Vector4(
                MathF.Max(part.X, solid.X), MathF.Max(part.Y, solid.Y), MathF.Min(part.Z, solid.Z), MathF.Min(part.W, solid.W));
            if (inside.Z <= inside.X || inside.W <= inside.Y) return;

            float left = (inside.X - part.X) / (part.Z - part.X), right = (inside.Z - part.X) / (part.Z - part.X);
            float low = (inside.Y - part.Y) / (part.W - part.Y), high = (inside.W - part.Y) / (part.W - part.Y);
            Vector2 from = UvOf(raster, new Vector2(inside.X, inside.Y)), to = UvOf(raster, new Vector2(inside.Z, inside.W));
            AddSolid(Mix(left, low), from, Mix(right, low), new Vector2(to.X, from.Y), Mix(right, high), to, Mix(left, high), new Vector2(from.X, to.Y));
        }
    }

    static Vector2 UvOf(Raster raster, Vector2 share)
    {
        Vector4 uv = raster.Uv, part = raster.Part;
        return new Vector2(
            uv.X + (share.X - part.X) / (part.Z - part.X) * (uv.Z - uv.X),
            uv.W + (share.Y - part.Y) / (part.W - part.Y) * (uv.Y - uv.W));
    }

    /// <summary>The point where a ray from the centre, turned clockwise from the top, leaves a part of the unit square.</summary>
    static Vector2 RimAt(Vector4 part, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        float wide = sin > 0 ? (part.Z - .5f) / sin : sin < 0 ? (part.X - .5f) / sin : float.MaxValue;
        float tall = cos > 0 ? (part.W - .5f) / cos : cos < 0 ? (part.Y - .5f) / cos : float.MaxValue;
        return new Vector2(.5f) + new Vector2(sin, cos) * MathF.Max(0, MathF.Min(wide, tall));
    }

    /// <summary>The clockwise angle of a point from the top, in turns around the centre.</summary>
    static float TurnTo(float x, float y)
    {
        float turn = MathF.Atan2(x - .5f, y - .5f) / MathF.Tau;
        return turn < 0 ? turn + 1 : turn;
    }

    /// <summary>A rectangle in clip space: one corner and two edge vectors.</summary>
    readonly struct Sheet
    {
        readonly Vector4 right, up;

        public Sheet(in Matrix4x4 toClip, Vector2 min, Vector2 max)
        {
            Corner = Vector4.Transform(new Vector3(min, 0), toClip);
            right = new Vector4(toClip.M11, toClip.M12, toClip.M13, toClip.M14) * (max.X - min.X);
            up = new Vector4(toClip.M21, toClip.M22, toClip.M23, toClip.M24) * (max.Y - min.Y);
        }

        public Vector4 Corner { get; }

        /// <summary>Parallel to the screen, neither rotated nor mirrored.</summary>
        public bool IsUpright => Corner.W == 1 && right is { X: > 0, W: 0 } && up is { Y: > 0, W: 0 } && MathF.Abs(right.Y) < 1e-6f && MathF.Abs(up.X) < 1e-6f;

        public Vector4 At(float x, float y) => Corner + right * x + up * y;

        public Vector4 At(Vector2 share) => At(share.X, share.Y);

        /// <summary>
        /// Window pixels per unit, given the rectangle's size in units. A thin strip is stretched to continue a picture's edge, so more pixels
        /// along the stretch would show nothing new.
        /// </summary>
        public float Density(Vector2 units, Vector2 pixels)
        {
            const float thin = 8;
            var middle = At(.5f, .5f);
            var half = pixels / (2 * MathF.Max(MathF.Abs(middle.W), 1e-3f));
            float wide = (new Vector2(right.X, right.Y) * half).LengthSquared() / (units.X * units.X);
            float tall = (new Vector2(up.X, up.Y) * half).LengthSquared() / (units.Y * units.Y);
            if (units.X < thin != units.Y < thin) return MathF.Sqrt(units.X < thin ? tall : wide);
            return MathF.Sqrt(MathF.Max(wide, tall));
        }
    }
}
