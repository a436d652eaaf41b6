namespace Thornvale.Engine.Drawing;

/// <summary>
/// Copies the quads of what stands still from the frame before. PERF: looking up its pictures and glyphs and placing them anew takes several
/// times as long, and most of an interface stands still.
/// </summary>
public sealed partial class DrawList
{
    Quads drawn = new(), before = new();
    int drawing; // counts the frames

    /// <summary>
    /// <see cref="KeptQuads{TLook}"/> may be copied. Set it after <see cref="Clear"/>, unless pictures have changed since the last frame.
    /// </summary>
    public bool KeepsQuads { get; set; }

    /// <summary>All that the quads of an object depend on, apart from its look.</summary>
    internal Setting SettingOf(in Matrix4x4 place) => new(place * Projection, Pixels, Opacity, Highlight, Clip);

    /// <summary>The beginning of a passage. It has no end yet, and can't be copied.</summary>
    internal Passage Start => new(this, drawing, QuadCount, drawn.Solids.Count, QuadCount: -1);

    /// <summary>Copies a passage from the last frame.</summary>
    /// <returns>False if the passage is older or of another list.</returns>
    internal bool TryRepeat(ref Passage passage)
    {
        if (!KeepsQuads || !ReferenceEquals(passage.List, this) || passage.Drawing != drawing - 1 || passage.QuadCount < 0) return false;
        var (quads, start, solid) = (before, Start, passage.FirstSolid);
        for (int quad = passage.FirstQuad; quad < passage.FirstQuad + passage.QuadCount; quad++)
        {
            var corners = quads.Vertices.AsSpan(quad * 4, 4);
            var origin = quads.Origins[quad];
            Append(origin.Page, origin.Shading, corners[0], corners[1], corners[2], corners[3]);
            for (int i = 0; i < origin.Solids; i++)
            {
                var part = quads.Solids[solid++];
                AppendSolid(part.A, part.B, part.C, part.D);
            }
            if (origin.IsApart) SetLastApart();
        }
        passage = start with { QuadCount = passage.QuadCount };
        return true;
    }

    internal readonly record struct Setting(Matrix4x4 Place, Vector2 Pixels, float Opacity, float Highlight, Area? Clip);

    internal readonly record struct Passage(DrawList? List, int Drawing, int FirstQuad, int FirstSolid, int QuadCount);

    /// <summary>How a quad was added, so that it can be added again.</summary>
    /// <param name="Solids">The number of its solids.</param>
    /// <param name="IsApart">It has a batch of its own.</param>
    record struct Origin(int Page, Shading Shading, int Solids = 0, bool IsApart = false);

    /// <summary>The quads of a frame in drawing order.</summary>
    sealed class Quads
    {
        public Vertex[] Vertices = new Vertex[4096];
        public Origin[] Origins = new Origin[1024];
        public readonly List<SolidQuad> Solids = [];

        public void Grow()
        {
            Array.Resize(ref Vertices, Vertices.Length * 2);
            Array.Resize(ref Origins, Origins.Length * 2);
        }
    }
}

/// <summary>The quads of an object that seldom changes, for the next frame.</summary>
/// <typeparam name="TLook">All that they depend on, apart from the object's place and the state of the list.</typeparam>
struct KeptQuads<TLook> where TLook : struct, IEquatable<TLook>
{
    DrawList.Setting setting;
    DrawList.Passage passage;
    TLook look;

    /// <returns>False if the object must be drawn. Call <see cref="Keep"/> when that is done.</returns>
    public bool TryRepeat(DrawList list, in Matrix4x4 place, in TLook current)
    {
        var now = list.SettingOf(place);
        if (look.Equals(current) && setting == now && list.TryRepeat(ref passage)) return true;
        (look, setting, passage) = (current, now, list.Start);
        return false;
    }

    public void Keep(DrawList list) => passage = passage with { QuadCount = list.QuadCount - passage.FirstQuad };
}
