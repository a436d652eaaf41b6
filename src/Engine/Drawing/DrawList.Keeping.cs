namespace Thornvale.Engine.Drawing;

/// <summary>
/// Copies the quads of what stands still from the frame before. PERF: looking up its pictures and glyphs and placing them anew takes several
/// times as long, and most of an interface stands still.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>How many calls of <see cref="Spare"/> the memory of a fuller frame outlasts.</summary>
    const int SparingEvery = 10;

    Quads drawn = new(), before = new();
    int most, spared; // the fullest frame since memory was last looked at, and the calls since then

    /// <summary>Counts the frames.</summary>
    internal int Drawing { get; private set; }

    /// <summary>Quads of the last frame may be copied. Set it after <see cref="Clear"/>, unless pictures have changed since then.</summary>
    public bool KeepsQuads { get; set; }

    /// <summary>The end of what has been drawn so far.</summary>
    internal Mark End => new(QuadCount, drawn.Solids.Count);

    /// <summary>Copies quads of the last frame.</summary>
    internal void Repeat(Mark from, int count)
    {
        var (quads, solid) = (before, from.Solid);
        for (int quad = from.Quad; quad < from.Quad + count; quad++)
        {
            var corners = quads.Vertices.AsSpan(quad * 4, 4);
            var origin = quads.Origins[quad];
            Add(origin.Page, corners[0], corners[1], corners[2], corners[3]);
            for (int i = 0; i < origin.Solids; i++)
            {
                var part = quads.Solids[solid++];
                AppendSolid(part.A, part.B, part.C, part.D);
            }
            if (origin.IsApart) SetLastApart();
        }
    }

    /// <summary>Call it once a second, before <see cref="Clear"/>. Gives back memory that only frames of long ago have needed.</summary>
    internal void Spare()
    {
        if (++spared < SparingEvery) return;
        // With room to spare, or a fight with some busy moments would allocate again and again.
        int enough = Math.Max(Quads.Least, 2 * Math.Max(most, QuadCount));
        drawn.Shrink(enough);
        before.Shrink(enough);
        (most, spared) = (0, 0);
    }

    /// <summary>A place between two quads, and between the opaque parts of both.</summary>
    internal readonly record struct Mark(int Quad, int Solid)
    {
        public static Mark operator +(Mark a, Mark b) => new(a.Quad + b.Quad, a.Solid + b.Solid);
        public static Mark operator -(Mark a, Mark b) => new(a.Quad - b.Quad, a.Solid - b.Solid);
    }

    /// <summary>How a quad was added, so that it can be added again.</summary>
    /// <param name="Solids">The number of its solids.</param>
    /// <param name="IsApart">It has a batch of its own.</param>
    record struct Origin(int Page, int Solids = 0, bool IsApart = false);

    /// <summary>The quads of a frame in drawing order.</summary>
    sealed class Quads
    {
        public const int Least = 512;

        public Vertex[] Vertices = new Vertex[Least * 4];
        public Origin[] Origins = new Origin[Least];
        public readonly List<SolidQuad> Solids = [];

        public void Grow()
        {
            Array.Resize(ref Vertices, Vertices.Length * 2);
            Array.Resize(ref Origins, Origins.Length * 2);
        }

        public void Shrink(int quads)
        {
            if (Origins.Length < 2 * quads) return;
            Array.Resize(ref Vertices, quads * 4);
            Array.Resize(ref Origins, quads);
        }
    }
}
