using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Thornvale.Engine.Drawing;

/// <summary>The vertex format.</summary>
/// <param name="Position">In clip space, so that the tilted ground keeps its perspective.</param>
/// <param name="Tint">Multiplied with the picture; RGBA bytes.</param>
/// <param name="Flash">A colour blended over the picture; the fourth byte is its strength.</param>
/// <param name="Look">The first two bytes are greyscale and glow (1 is additive).</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector4 Position, Vector2 Uv, uint Tint, uint Flash, uint Look);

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

/// <param name="Clip">Left, bottom, right, top in view units, or null.</param>
public readonly record struct Batch(int Page, Vector4? Clip, int FirstQuad, int QuadCount);

/// <summary>
/// The quads of one camera in drawing order, merged into as few batches as pages and clips allow. Buffers are reused between frames.
/// Placement matrices map into the space of <see cref="Projection"/>; a picture lies in the matrix's x-y plane.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>Every page is white at this coordinate, so solid colours never break a batch.</summary>
    static readonly Vector2 WhiteSpot = new(.0005f);

    readonly List<Batch> batches = [];
    readonly Stack<Vector4> clips = new();
    Vertex[] vertices = new Vertex[4096];
    int vertexCount;
    int batchStart;
    int page = -1;
    Vector4? batchClip;
    bool isClipNew;
    Vector4 window = new(-1, -1, 1, 1); // what the clip leaves, in clip space

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public IReadOnlyList<Batch> Batches => batches;
    public int QuadCount => vertexCount / 4;

    /// <summary>Maps placements to clip space. A camera or canvas sets it before drawing.</summary>
    public Matrix4x4 Projection { get; set; } = Matrix4x4.Identity;

    /// <summary>Width and height of the game's view in pixels of the window.</summary>
    public Vector2 Pixels { get; set; } = Scenery.ViewSize;

    /// <summary>Fades everything that is drawn while it is set.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Mixes this share of white into everything that is drawn while it is set.</summary>
    public float Highlight { get; set; }

    /// <summary>Left, bottom, right, top in view units.</summary>
    public Vector4? Clip => clips.TryPeek(out var clip) ? clip : null;

    public void Clear()
    {
        vertexCount = batchStart = 0;
        page = -1;
        Opacity = 1;
        batchClip = null;
        batches.Clear();
        clips.Clear();
        MarkClip();
    }

    /// <summary>Intersects the current clip with a rectangle of the view.</summary>
    public void PushClip(Vector4 clip)
    {
        if (clips.TryPeek(out var outer))
        {
            clip = new Vector4(MathF.Max(clip.X, outer.X), MathF.Max(clip.Y, outer.Y), MathF.Min(clip.Z, outer.Z), MathF.Min(clip.W, outer.W));
        }
        clips.Push(clip);
        MarkClip();
    }

    public void PopClip()
    {
        clips.Pop();
        MarkClip();
    }

    /// <summary>Any four corners in clip space, counter-clockwise from the lower left; two equal ones make a triangle.</summary>
    public void Add(int page, Vector4 a, Vector2 uvA, Vector4 b, Vector2 uvB, Vector4 c, Vector2 uvC, Vector4 d, Vector2 uvD, in Paint paint)
    {
        float alpha = paint.Tint.A * Opacity;
        if (alpha <= 0 || IsOutside(a, b, c, d)) return;
        if (page != this.page || isClipNew) Begin(page);
        if (vertexCount + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);

        uint tint = Pack(paint.Tint.R, paint.Tint.G, paint.Tint.B, alpha);
        uint flash = paint.FlashStrength > 0 || Highlight == 0
            ? Pack(paint.Flash.R, paint.Flash.G, paint.Flash.B, paint.FlashStrength) : Pack(1, 1, 1, Highlight);
        uint look = Pack(paint.Grey, paint.Glow, 0, 0);
        vertices[vertexCount++] = new Vertex(a, uvA, tint, flash, look);
        vertices[vertexCount++] = new Vertex(b, uvB, tint, flash, look);
        vertices[vertexCount++] = new Vertex(c, uvC, tint, flash, look);
        vertices[vertexCount++] = new Vertex(d, uvD, tint, flash, look);
    }

    /// <summary>Ends the last batch. The camera calls this after drawing.</summary>
    public void Close()
    {
        int quads = vertexCount / 4;
        if (quads > batchStart) batches.Add(new Batch(page, batchClip, batchStart, quads - batchStart));
        batchStart = quads;
    }

    void Begin(int next)
    {
        var clip = Clip;
        isClipNew = false;
        if (next == page && clip == batchClip) return;
        Close();
        page = next;
        batchClip = clip;
    }

    void MarkClip()
    {
        isClipNew = true;
        var size = Scenery.ViewSize;
        window = Clip is { } clip
            ? Vector4.Clamp(new Vector4(clip.X / size.X, clip.Y / size.Y, clip.Z / size.X, clip.W / size.Y) * 2 - Vector4.One, -Vector4.One, Vector4.One)
            : new Vector4(-1, -1, 1, 1);
    }

    /// <summary>Culls quads outside the view, which are most of a scrolling list.</summary>
    bool IsOutside(in Vector4 a, in Vector4 b, in Vector4 c, in Vector4 d) =>
        (a.X < window.X * a.W && b.X < window.X * b.W && c.X < window.X * c.W && d.X < window.X * d.W)
        || (a.X > window.Z * a.W && b.X > window.Z * b.W && c.X > window.Z * c.W && d.X > window.Z * d.W)
        || (a.Y < window.Y * a.W && b.Y < window.Y * b.W && c.Y < window.Y * c.W && d.Y < window.Y * d.W)
        || (a.Y > window.W * a.W && b.Y > window.W * b.W && c.Y > window.W * c.W && d.Y > window.W * d.W);

    /// <summary>A colour as a <see cref="Vertex"/> holds it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Pack(float r, float g, float b, float a) =>
        Color.Byte(r) | (uint)Color.Byte(g) << 8 | (uint)Color.Byte(b) << 16 | (uint)Color.Byte(a) << 24;
}
