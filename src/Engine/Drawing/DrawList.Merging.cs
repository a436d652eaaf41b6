using System.Runtime.InteropServices;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// Merges batches across others that they don't overlap, as in a list whose cells all have a frame, an icon and a text. PERF: a software
/// renderer keeps 70 kB for each draw call until the frame is done.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>How many merged batches a batch is compared with before it begins one of its own.</summary>
    const int FarthestMerge = 24;

    readonly List<Piece> pieces = [];
    readonly List<Group> groups = [];
    Vertex[] sorted = [];
    bool isSorted; // and no longer in drawing order

    void Merge()
    {
        pieces.Clear();
        groups.Clear();
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(batches))
        {
            var bounds = BoundsOf(batch);
            int group = FindGroup(batch, bounds);
            pieces.Add(new Piece(bounds, Next: -1));
            if (group < 0)
            {
                groups.Add(new Group(First: pieces.Count - 1, Last: pieces.Count - 1, bounds));
                continue;
            }
            ref var into = ref CollectionsMarshal.AsSpan(groups)[group];
            CollectionsMarshal.AsSpan(pieces)[into.Last].Next = pieces.Count - 1;
            into.Last = pieces.Count - 1;
            into.Bounds = into.Bounds.Union(bounds);
        }
        if (groups.Count < batches.Count) Sort();
    }

    /// <summary>The merged batch that this one can join, because it overlaps nothing that is drawn between them; or -1.</summary>
    int FindGroup(in Batch batch, in Area bounds)
    {
        for (int i = groups.Count - 1; i >= Math.Max(0, groups.Count - FarthestMerge); i--)
        {
            var first = batches[groups[i].First];
            if (first.Page == batch.Page && first.Shading == batch.Shading && first.Clip == batch.Clip && first.IsSolid == batch.IsSolid) return i;
            if (!bounds.Overlaps(groups[i].Bounds)) continue;
            for (int piece = groups[i].First; piece >= 0; piece = pieces[piece].Next)
                if (bounds.Overlaps(pieces[piece].Bounds)) return -1;
        }
        return -1;
    }

    void Sort()
    {
        var vertices = drawn.Vertices;
        if (sorted.Length < vertices.Length) sorted = new Vertex[vertices.Length];
        int quads = 0;
        for (int i = 0; i < groups.Count; i++)
        {
            int start = quads;
            for (int piece = groups[i].First; piece >= 0; piece = pieces[piece].Next)
            {
                var batch = batches[piece];
                vertices.AsSpan(batch.FirstQuad * 4, batch.QuadCount * 4).CopyTo(sorted.AsSpan(quads * 4));
                quads += batch.QuadCount;
            }
            // Its place is free: no later group begins with an earlier batch.
            batches[i] = batches[groups[i].First] with { FirstQuad = start, QuadCount = quads - start };
        }
        batches.RemoveRange(groups.Count, batches.Count - groups.Count);
        isSorted = true;
    }

    /// <summary>In clip space.</summary>
    Area BoundsOf(in Batch batch)
    {
        Vector2 min = Vector2.PositiveInfinity, max = Vector2.NegativeInfinity;
        foreach (ref readonly var vertex in drawn.Vertices.AsSpan(batch.FirstQuad * 4, batch.QuadCount * 4))
        {
            var at = vertex.Position;
            if (at.W <= 0) return ClipSpace;
            var point = new Vector2(at.X, at.Y) / at.W;
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return new Area(min, max);
    }

    /// <summary>A batch, as a link in the chain of a merged one.</summary>
    record struct Piece(Area Bounds, int Next);

    record struct Group(int First, int Last, Area Bounds);
}
