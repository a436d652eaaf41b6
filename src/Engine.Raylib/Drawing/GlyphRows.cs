namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// The part of an atlas page that all glyphs share, because text that is spread over pages needs a draw call for every few letters. When it
/// is full, the glyphs that have been out of sight for longest are overwritten.
/// </summary>
/// <param name="width">The width of the page.</param>
/// <param name="top">The first pixel row of the part, like <paramref name="end"/> counted from the top of the page.</param>
sealed class GlyphRows(int width, int top, int end)
{
    /// <summary>Row heights are multiples of this, so that glyphs of similar sizes can take each other's place.</summary>
    const int HeightStep = 4;

    readonly List<Row> rows = [];

    /// <summary>Reserves space for a glyph.</summary>
    /// <param name="frame">Glyphs seen in this frame or later are kept.</param>
    /// <returns>Null if no row is high enough, or if it would take the place of glyphs in sight.</returns>
    public Slot? Take(int wide, int tall, int frame)
    {
        int height = (tall + HeightStep - 1) / HeightStep * HeightStep;
        foreach (var row in rows)
            if (row.Suits(height) && row.Used + wide <= width) return row.Append(wide);
        int next = rows.Count == 0 ? top : rows[^1].Top + rows[^1].Height;
        if (next + height <= end && wide <= width)
        {
            rows.Add(new Row(next, height));
            return rows[^1].Append(wide);
        }
        return Overwrite(wide, frame, row => row.Suits(height)) ?? Overwrite(wide, frame, row => row.Height >= height);
    }

    Slot? Overwrite(int wide, int frame, Predicate<Row> isSuited)
    {
        var (oldest, found, first, count) = (frame, default(Row), 0, 0);
        foreach (var row in rows)
            if (isSuited(row) && row.FindOlder(ref oldest, wide, out int start, out int length)) (found, first, count) = (row, start, length);
        return found?.Replace(first, count, wide);
    }

    /// <param name="top">Counted from the top of the page.</param>
    sealed class Row(int top, int height)
    {
        readonly List<Slot> slots = [];

        public int Top { get; } = top;
        public int Height { get; } = height;
        public int Used { get; private set; }

        public bool Suits(int height) => height <= Height && height * 4 >= Height * 3;

        public Slot Append(int wide)
        {
            slots.Add(new Slot(Used, Top, wide));
            Used += wide;
            return slots[^1];
        }

        /// <summary>Looks for neighbouring slots that are wide enough together and were all last seen before a frame.</summary>
        /// <param name="frame">Lowered to the frame in which the found ones were last seen.</param>
        public bool FindOlder(ref int frame, int wide, out int first, out int count)
        {
            (first, count) = (0, 0);
            int start = 0, sum = 0, seen = 0;
            for (int i = 0; i < slots.Count; i++)
            {
                sum += slots[i].Width;
                seen = Math.Max(seen, slots[i].LastSeen);
                if (seen < frame && sum < wide) continue;
                if (seen < frame) (first, count, frame) = (start, i - start + 1, seen);
                (start, sum, seen) = (i + 1, 0, 0);
            }
            return count > 0;
        }

        /// <summary>Leaves the rest of their width as an empty slot.</summary>
        public Slot Replace(int first, int count, int wide)
        {
            int left = slots[first].Left, rest = -wide;
            for (int i = first; i < first + count; i++)
            {
                rest += slots[i].Width;
                if (slots[i].Raster is { } raster) raster.IsGone = true;
            }
            slots.RemoveRange(first, count);
            if (rest > 0) slots.Insert(first, new Slot(left + wide, Top, rest));
            slots.Insert(first, new Slot(left, Top, wide));
            return slots[first];
        }
    }

    public sealed class Slot(int left, int top, int width)
    {
        public int Left { get; } = left;
        public int Top { get; } = top;
        public int Width { get; } = width;

        /// <summary>Null if the slot is empty.</summary>
        public Raster? Raster { get; set; }

        public int LastSeen => Raster?.SeenIn ?? 0;
    }
}
