using System.Runtime.InteropServices;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Recognises a frame that would look like the one in the window, as most do on the power-save screen. PERF: it need not be drawn, which is
/// nearly all that such a screen costs.
/// </summary>
sealed class LastFrame
{
    /// <summary>A fight has more, and never stands still.</summary>
    const int MaxQuads = 1500;

    /// <summary>In seconds. The system may have lost the pixels that another window has covered.</summary>
    const double Interval = 1;

    readonly List<Batch> batches = [];
    readonly Vertex[] vertices = new Vertex[MaxQuads * 4];
    int vertexCount, textureChanges;
    double drawnAt = double.NegativeInfinity;

    /// <summary>The next frame must be drawn, whatever it shows.</summary>
    public void Forget() => drawnAt = double.NegativeInfinity;

    /// <summary>Call it once for each frame, and draw the frame if it returns false.</summary>
    /// <param name="changes">A number that grows whenever a texture changes.</param>
    public bool IsRepeated(IReadOnlyList<Camera> cameras, int changes, double now)
    {
        int quads = 0;
        bool isFiltered = false;
        for (int i = 0; i < cameras.Count; i++)
        {
            quads += cameras[i].List.QuadCount;
            isFiltered |= cameras[i].Filters.IsAnyOn;
        }
        if (quads > MaxQuads || isFiltered)
        {
            Forget();
            return false;
        }

        bool isSame = now - drawnAt < Interval && changes == textureChanges;
        int vertex = 0, batch = 0;
        for (int i = 0; i < cameras.Count; i++)
        {
            var list = cameras[i].List;
            var known = vertices.AsSpan(vertex, list.Vertices.Length);
            isSame = isSame && MemoryMarshal.AsBytes(list.Vertices).SequenceEqual(MemoryMarshal.AsBytes(known));
            if (!isSame) list.Vertices.CopyTo(known);
            vertex += known.Length;
            for (int j = 0; j < list.Batches.Count; j++, batch++)
            {
                isSame = isSame && batch < batches.Count && batches[batch] == list.Batches[j];
                if (batch < batches.Count) batches[batch] = list.Batches[j];
                else batches.Add(list.Batches[j]);
            }
        }
        if (isSame && vertex == vertexCount && batch == batches.Count) return true;
        batches.RemoveRange(batch, batches.Count - batch);
        (vertexCount, textureChanges, drawnAt) = (vertex, changes, now);
        return false;
    }
}
