/*
 * Draws the quads of given draw lists again through raylib's immediate mode, with one texture and
 * plain white, as a yardstick for the real renderer. Copy turns the vertices into pixel corners,
 * which Draw then submits in the same order. Creating, drawing and disposing all need raylib's
 * graphics context.
 */
using Raylib_cs;

namespace Thornvale.Bench;

/// <summary>The quads of a list in the same places, without colours, sorting or anything else: as fast as the library can.</summary>
sealed class PlainQuads : IDisposable
{
    readonly List<(Vector2 Place, Vector2 Uv)> corners = [];
    readonly Texture2D texture;

    /// <param name="filter">The game samples its pictures bilinearly; the library's default is the nearest texel.</param>
    public PlainQuads(TextureFilter filter)
    {
        var image = Raylib.GenImageChecked(2048, 2048, 64, 64, Raylib_cs.Color.Blank, Raylib_cs.Color.Orange);
        texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, filter);
        Raylib.UnloadImage(image);
    }

    public int Count => corners.Count / 4;

    public void Copy(IEnumerable<DrawList> lists)
    {
        corners.Clear();
        foreach (var list in lists)
        {
            foreach (var vertex in list.Vertices)
            {
                // Clip space becomes pixels with y pointing down. A vertex at (0.5, 0.5) with W =
                // 1 gives (0.5, -0.5), then (0.75, 0.25) of the view: right of the middle and near
                // the top.
                var at = new Vector2(vertex.Position.X, -vertex.Position.Y) / vertex.Position.W;
                corners.Add(((at + Vector2.One) / 2 * Rendering.ViewSize, vertex.Uv));
            }
        }
    }

    public void Draw()
    {
        Rlgl.ClearScreenBuffers();
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.LoadIdentity();
        // System.Numerics keeps the translation in the last row and raylib in the last column,
        // hence the transpose.
        Rlgl.MultMatrixf(Matrix4x4.Transpose(Matrix4x4.CreateOrthographicOffCenter(0, Rendering.ViewSize.X, Rendering.ViewSize.Y, 0, -1, 1)));
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.LoadIdentity();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.SetTexture(texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(255, 255, 255, 255);
        for (int i = 0; i < corners.Count; i++)
        {
            // Checked only at a quad's first corner, so that a full batch is flushed between quads
            // and never inside one.
            if (i % 4 == 0) Rlgl.CheckRenderBatchLimit(4);
            Rlgl.TexCoord2f(corners[i].Uv.X, corners[i].Uv.Y);
            Rlgl.Vertex2f(corners[i].Place.X, corners[i].Place.Y);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
        // Until here the vertices may only be waiting in the batch; this sends them to the
        // graphics card.
        Rlgl.DrawRenderBatchActive();
    }

    public void Dispose() => Raylib.UnloadTexture(texture);
}
