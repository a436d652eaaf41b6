using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Drawing;

/// <summary>The vertex format.</summary>
/// <param name="Position">In clip space, so that the tilted ground keeps its perspective.</param>
/// <param name="Tint">Multiplied with the picture; RGBA bytes.</param>
/// <param name="Flash">A colour blended over the picture; the fourth byte is its strength.</param>
/// <param name="Look">The first two bytes are greyscale and glow (1 is additive).</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector4 Position, Vector2 Uv, uint Tint, uint Flash, uint Look)
{
    /// <summary>What its quad needs.</summary>
    public Shading Shading => Flash >> 24 != 0 || (byte)Look != 0 ? Shading.Mixed
        : (byte)(Look >> 8) switch { byte.MinValue => Shading.Plain, byte.MaxValue => Shading.Light, _ => Shading.Mixed };
}

/// <summary>A corner of a quad: its place in clip space, and the point of the page that it shows.</summary>
public readonly record struct Corner(Vector4 Position, Vector2 Uv);

/// <summary>How a picture is coloured.</summary>
public readonly record struct Paint(Color Tint)
{
    public static readonly Paint Plain = new(Color.White);

    public Color Flash { get; init; }

    /// <summary>From 0 for the picture's own colours to 1 for the flash colour alone.</summary>
    public float FlashStrength { get; init; }

    public float Grey { get; init; }

    /// <summary>From 0 (alpha blending) to 1 (additive blending).</summary>
    public float Glow { get; init; }
}

/// <summary>Which features of <see cref="Paint"/> a batch uses. PERF: the first two have a cheaper shader: a tenth more frames in software.</summary>
public enum Shading
{
    /// <summary>Only a tint.</summary>
    Plain,

    /// <summary>A tint and a full glow.</summary>
    Light,

    /// <summary>Any.</summary>
    Mixed,
}

/// <param name="Clip">In view units, or null.</param>
public readonly record struct Batch(int Page, Area? Clip, Shading Shading, int FirstQuad, int QuadCount)
{
    /// <summary>The list's <see cref="SolidQuad"/>s show all of it. PERF: it need not be drawn after them.</summary>
    public bool IsSolid { get; init; }
}

/// <summary>
/// The opaque part of a quad of the list. PERF: all of these are drawn first, from front to back, so that the depth test skips whatever
/// they hide. It halves the pixels of a battle, which gives a software renderer a fifth more frames.
/// </summary>
public readonly record struct SolidQuad(int Page, Vertex A, Vertex B, Vertex C, Vertex D);

/// <summary>
/// The quads of one camera in drawing order, in as few batches as pages and clips allow. Buffers are reused between frames.
/// Placement matrices map into the space of <see cref="Projection"/>; a picture lies in the matrix's x-y plane.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>Every page is white at this coordinate, so solid colours never break a batch.</summary>
    static readonly Vector2 WhiteSpot = new(.0005f);

    /// <summary>The distance of two quads in depth. 24 bits of depth resolve it well.</summary>
    const float DepthStep = 1f / (1 << 16);

    /// <summary>The depth range from -1 to 1 has room for eight lists.</summary>
    const int QuadsPerLayer = 1 << 14, Layers = 8;

    /// <summary>Quads that are closer to the camera as a whole, or behind it, are culled.</summary>
    const float NearestDistance = .15f;

    /// <summary>In pixels of the window. Drawing a smaller one twice would cost more than it saves.</summary>
    const float MinSolidArea = 1024;

    /// <summary>The same for a camera without perspective: an interface has fewer layers over each other than a fight.</summary>
    const float MinFlatSolidArea = 10_000;

    /// <summary>In pixels of the window. A draw call of its own would cost a smaller quad more than the cheaper shader saves.</summary>
    const float MinShadingArea = 20_000;

    static readonly Area ClipSpace = new(-Vector2.One, Vector2.One);

    readonly List<Batch> batches = [];
    readonly List<SolidQuad> solids = [];
    Vertex[] vertices = new Vertex[2048];
    readonly Stack<Area> clips = new();
    int vertexCount;
    int batchStart;
    int page = -1;
    Shading shading;
    Area? batchClip;
    bool isClipNew;
    Area window = ClipSpace; // what the clip leaves of it

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public IReadOnlyList<Batch> Batches => batches;
    public int QuadCount => vertexCount / 4;

    /// <summary>In drawing order.</summary>
    public IReadOnlyList<SolidQuad> Solids => solids;

    /// <summary>Lists with a higher layer are drawn over those with a lower one.</summary>
    public int Layer { get; set; }

    /// <summary>The depth of every quad follows from its place in the drawing order. Otherwise <see cref="Solids"/> must not be used.</summary>
    public bool HasDepth { get; private set; }

    /// <summary>The number of opaque quads, or opaque parts of quads, that cover the whole view and so hide all that was drawn before.</summary>
    public int Covers { get; private set; }

    /// <summary>Maps placements to clip space. A camera or canvas sets it before drawing.</summary>
    public Matrix4x4 Projection { get; set; } = Matrix4x4.Identity;

    /// <summary>Width and height of the game's view in pixels of the window.</summary>
    public Vector2 Pixels { get; set; } = Rendering.ViewSize;

    /// <summary>Fades everything that is drawn while it is set.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Mixes this share of white into everything that is drawn while it is set.</summary>
    public float Highlight { get; set; }

    /// <summary>In view units.</summary>
    public Area? Clip => clips.TryPeek(out var clip) ? clip : null;

    public void Clear()
    {
        vertexCount = batchStart = Covers = 0;
        page = -1;
        Opacity = 1;
        batchClip = null;
        batches.Clear();
        solids.Clear();
        HasDepth = Layer < Layers;
        clips.Clear();
        InvalidateClip();
    }

    /// <summary>Intersects the current clip with a rectangle of the view.</summary>
    public void PushClip(Area clip)
    {
        clips.Push(clips.TryPeek(out var outer) ? clip.Intersect(outer) : clip);
        InvalidateClip();
    }

    public void PopClip()
    {
        clips.Pop();
        InvalidateClip();
    }

    /// <summary>Any four corners, counter-clockwise from the lower left; two equal ones make a triangle.</summary>
    public void Add(int page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint)
    {
        float alpha = paint.Tint.A * Opacity;
        if (alpha <= 0 || IsOutside(a.Position, b.Position, c.Position, d.Position)) return;
        uint tint = Pack(paint.Tint.R, paint.Tint.G, paint.Tint.B, alpha);
        uint flash = paint.FlashStrength > 0 || Highlight == 0
            ? Pack(paint.Flash.R, paint.Flash.G, paint.Flash.B, paint.FlashStrength) : Pack(1, 1, 1, Highlight);
        uint look = Pack(paint.Grey, paint.Glow, 0, 0);
        var vertex = new Vertex(a.Position, a.Uv, tint, flash, look);
        var shading = vertex.Shading;
        if (page != this.page || isClipNew || shading != this.shading)
        {
            bool staysMixed = page == this.page && shading != this.shading && (this.shading == Shading.Mixed || shading == Shading.Light)
                && PixelsIn(a.Position, b.Position, c.Position, d.Position) < MinShadingArea;
            Begin(page, staysMixed ? Shading.Mixed : shading);
        }
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, 2 * vertices.Length);
        float depth = DepthOf(QuadCount);
        HasDepth &= QuadCount < QuadsPerLayer;
        vertices[vertexCount++] = AtDepth(vertex, depth);
        vertices[vertexCount++] = AtDepth(vertex with { Position = b.Position, Uv = b.Uv }, depth);
        vertices[vertexCount++] = AtDepth(vertex with { Position = c.Position, Uv = c.Uv }, depth);
        vertices[vertexCount++] = AtDepth(vertex with { Position = d.Position, Uv = d.Uv }, depth);
    }

    /// <summary>Ends the last batch. The camera calls this after drawing.</summary>
    public void Close() => EndBatch();

    void EndBatch()
    {
        int quads = vertexCount / 4;
        if (quads > batchStart) batches.Add(new Batch(page, batchClip, shading, batchStart, quads - batchStart));
        batchStart = quads;
    }

    /// <summary>Puts the last quad, which an added solid covers, into a batch of its own if it is large.</summary>
    void SetLastApart()
    {
        var corners = vertices.AsSpan(vertexCount - 4, 4);
        if (PixelsIn(corners[0].Position, corners[1].Position, corners[2].Position, corners[3].Position) < MinShadingArea) return;
        int last = QuadCount - 1;
        if (last > batchStart) batches.Add(new Batch(page, batchClip, shading, batchStart, last - batchStart));
        batches.Add(new Batch(page, batchClip, shading, last, 1) { IsSolid = true });
        batchStart = QuadCount;
    }

    /// <summary>Adds an opaque part of the last quad, if it is worth it.</summary>
    void AddSolid(in Corner a, in Corner b, in Corner c, in Corner d)
    {
        float least = a.Position.W == 1 ? MinFlatSolidArea : MinSolidArea;
        if (IsOutside(a.Position, b.Position, c.Position, d.Position) || PixelsIn(a.Position, b.Position, c.Position, d.Position) < least) return;
        var quad = vertices[vertexCount - 1];
        float depth = DepthOf(QuadCount - .5f); // hides its own quad, but not the next
        solids.Add(new SolidQuad(page, At(a), At(b), At(c), At(d)));
        if (CoversView(a.Position, b.Position, c.Position, d.Position)) Covers++;

        Vertex At(in Corner corner) => AtDepth(quad with { Position = corner.Position, Uv = corner.Uv }, depth);
    }

    static bool CoversView(in Vector4 a, in Vector4 b, in Vector4 c, in Vector4 d)
    {
        const float edge = 1 - 1e-5f; // rounding must not open a gap
        return a.W == 1 && b.W == 1 && c.W == 1 && d.W == 1 && a.X <= -edge && a.Y <= -edge && b.X >= edge && b.Y <= -edge
            && c.X >= edge && c.Y >= edge && d.X <= -edge && d.Y >= edge;
    }

    /// <summary>The last quad hides what is behind it wherever its picture is opaque.</summary>
    bool CanHide => Clip is null && vertices[vertexCount - 1] is { Tint: >= 0xFF000000, Look: < 0x100 };

    float DepthOf(float quad) => 1 - (Layer * QuadsPerLayer + quad + 1) * DepthStep;

    /// <summary>A constant depth also for a quad that reaches behind the camera: clipping keeps the ratio of Z and W.</summary>
    static Vertex AtDepth(in Vertex vertex, float depth) => vertex with { Position = vertex.Position with { Z = depth * vertex.Position.W } };

    /// <summary>The area in pixels of the window.</summary>
    float PixelsIn(in Vector4 a, in Vector4 b, in Vector4 c, in Vector4 d)
    {
        Vector2 across = At(c) - At(a), other = At(d) - At(b);
        return MathF.Abs(across.X * other.Y - across.Y * other.X) / 8 * Pixels.X * Pixels.Y;

        static Vector2 At(in Vector4 corner) => new Vector2(corner.X, corner.Y) / corner.W;
    }

    void Begin(int next, Shading nextShading)
    {
        var clip = Clip;
        isClipNew = false;
        if (next == page && nextShading == shading && clip == batchClip) return;
        EndBatch();
        (page, shading) = (next, nextShading);
        batchClip = clip;
    }

    void InvalidateClip()
    {
        isClipNew = true;
        var size = Rendering.ViewSize;
        window = Clip is { } clip
            ? new Area(Vector2.Clamp(clip.Min / size * 2 - Vector2.One, ClipSpace.Min, ClipSpace.Max), Vector2.Clamp(clip.Max / size * 2 - Vector2.One, ClipSpace.Min, ClipSpace.Max))
            : ClipSpace;
    }

    /// <summary>Culls quads outside the view, which are most of a scrolling list.</summary>
    bool IsOutside(in Vector4 a, in Vector4 b, in Vector4 c, in Vector4 d) =>
        (a.X < window.Min.X * a.W && b.X < window.Min.X * b.W && c.X < window.Min.X * c.W && d.X < window.Min.X * d.W)
        || (a.X > window.Max.X * a.W && b.X > window.Max.X * b.W && c.X > window.Max.X * c.W && d.X > window.Max.X * d.W)
        || (a.Y < window.Min.Y * a.W && b.Y < window.Min.Y * b.W && c.Y < window.Min.Y * c.W && d.Y < window.Min.Y * d.W)
        || (a.Y > window.Max.Y * a.W && b.Y > window.Max.Y * b.W && c.Y > window.Max.Y * c.W && d.Y > window.Max.Y * d.W)
        || (a.W < NearestDistance && b.W < NearestDistance && c.W < NearestDistance && d.W < NearestDistance);

    /// <summary>A colour as a <see cref="Vertex"/> holds it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Pack(float r, float g, float b, float a) =>
        Color.Byte(r) | (uint)Color.Byte(g) << 8 | (uint)Color.Byte(b) << 16 | (uint)Color.Byte(a) << 24;
}
