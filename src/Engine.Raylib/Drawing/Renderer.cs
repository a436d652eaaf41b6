using System.Runtime.InteropServices;
using System.Text;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Submits the cameras' draw lists to the GPU.</summary>
sealed unsafe class Renderer : IDisposable
{
    const int QuadsPerBuffer = 2048; // most frames; their corners are numbered by 16 bits
    const int Buffers = 8; // the card may still read those of the last frames

    /// <summary>
    /// Quads are clipped this many times as far from the middle as the view reaches, and the scissor does the rest. PERF: a software renderer
    /// takes a slow path for a whole draw call if one of its quads must be clipped. This gives the heaviest fight a twentieth more frames.
    /// </summary>
    const int GuardBand = 3;

    const int One = 1, OneMinusColour = 0x0301, OneMinusAlpha = 0x0303, OneMinusSecondColour = 0x88FA, Add = 0x8006;

    static bool holdsCompiler;

    readonly uint shader = LoadQuadShader("quads.fragment"), plainShader = LoadQuadShader("plain.fragment");
    readonly (uint Array, uint Vertices)[] buffers = new (uint, uint)[Buffers];

    /// <summary>Draws with indices that count from a given corner on. Only for Linux, the system on which a software renderer may draw.</summary>
    readonly delegate* unmanaged<int, int, int, int, int, nint, int, void> drawRange =
        OperatingSystem.IsLinux() ? (delegate* unmanaged<int, int, int, int, int, nint, int, void>)FunctionOf("glDrawRangeElementsBaseVertex") : null;

    Vertex[] solids = new Vertex[512 * 4];
    readonly List<SolidBatch> solidBatches = [];
    int buffer;
    Shading? shading; // for which the state is set, if any

    public Renderer()
    {
        // The library remembers the blend mode of a closed window and would skip setting it for this one.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        var corners = new ushort[QuadsPerBuffer * 6];
        for (int quad = 0; quad < QuadsPerBuffer; quad++)
        {
            ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
            for (int i = 0; i < 6; i++) corners[quad * 6 + i] = (ushort)(quad * 4 + order[i]);
        }
        for (int i = 0; i < Buffers; i++) buffers[i] = MakeBuffer(corners);
    }

    public int DrawCalls { get; private set; }

    public void StartFrame() => DrawCalls = 0;

    /// <summary>Draws the lists of some cameras over each other. The target may hold the depth of earlier ones, which are farther away.</summary>
    /// <param name="view">The game's view in pixels from the lower left corner of the target: left, bottom, width, height.</param>
    public void Draw(IReadOnlyList<Camera> cameras, int first, int end, Pages pages, ViewPlace view)
    {
        bool hasDepth = true;
        int solidCount = 0;
        for (int i = first; i < end; i++)
        {
            hasDepth &= cameras[i].List.HasDepth;
            solidCount += cameras[i].List.Solids.Count;
        }
        hasDepth &= solidCount is > 0 and <= QuadsPerBuffer;
        Begin(view);
        if (hasDepth)
        {
            Rlgl.EnableDepthTest();
            Rlgl.DisableColorBlend();
            DrawSolids(cameras, first, end, pages);
            Rlgl.EnableColorBlend();
            Rlgl.DisableDepthMask();
        }
        for (int i = first; i < end; i++) DrawBatches(cameras[i].List, hasDepth, pages, view);
        End(view);
        if (!hasDepth) return;
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
    }

    /// <inheritdoc cref="Draw(IReadOnlyList{Camera}, int, int, Pages, ViewPlace)"/>
    public void Draw(DrawList list, Pages pages, ViewPlace view)
    {
        Begin(view);
        DrawBatches(list, hasSolids: false, pages, view);
        End(view);
    }

    /// <param name="hasSolids">The list's solids are drawn already.</param>
    void DrawBatches(DrawList list, bool hasSolids, Pages pages, ViewPlace view)
    {
        int batch = 0;
        for (int first = 0; first < list.QuadCount; first += QuadsPerBuffer)
        {
            int end = Math.Min(first + QuadsPerBuffer, list.QuadCount);
            var (array, vertices) = buffers[buffer = (buffer + 1) % Buffers];
            fixed (Vertex* source = list.Vertices[(first * 4)..(end * 4)])
                Rlgl.UpdateVertexBuffer(vertices, source, (end - first) * 4 * sizeof(Vertex), 0);
            // A batch may continue in the next buffer.
            for (; batch < list.Batches.Count && list.Batches[batch].FirstQuad < end; batch++)
            {
                var next = list.Batches[batch];
                if (hasSolids && next.IsSolid) continue;
                int from = Math.Max(next.FirstQuad, first), to = Math.Min(next.FirstQuad + next.QuadCount, end);
                Clip(next.Clip, view);
                Draw(array, next.Page, next.Shading, from - first, to - from, pages);
                if (to < next.FirstQuad + next.QuadCount) break;
            }
        }
    }

    /// <summary>Draws a texture over the whole view with the current shader.</summary>
    public void DrawSheet(uint texture) => DrawSheet(texture, Vector2.Zero, Vector2.One, 0, 0, edge: 1);

    /// <summary>Draws a part of a texture over the viewport, with a tint that changes from left to right.</summary>
    /// <param name="lowerLeft">The texture's coordinates in that corner, like <paramref name="upperRight"/>. Swapped ones mirror it.</param>
    public void DrawTexture(uint texture, Vector2 lowerLeft, Vector2 upperRight, Color left, Color right)
    {
        shading = null;
        Use(Shading.Plain);
        DrawSheet(texture, lowerLeft, upperRight, Pack(left), Pack(right), edge: GuardBand);
        Rlgl.DisableShader();

        static uint Pack(Color color) => DrawList.Pack(color.R, color.G, color.B, color.A);
    }

    /// <param name="edge">The coordinate at which the shader puts the edge of the viewport.</param>
    void DrawSheet(uint texture, Vector2 lowerLeft, Vector2 upperRight, uint left, uint right, float edge)
    {
        var corners = stackalloc Vertex[4]
        {
            new(new Vector4(-edge, -edge, 0, 1), lowerLeft, left, 0, 0),
            new(new Vector4(edge, -edge, 0, 1), lowerLeft with { X = upperRight.X }, right, 0, 0),
            new(new Vector4(edge, edge, 0, 1), upperRight, right, 0, 0),
            new(new Vector4(-edge, edge, 0, 1), upperRight with { X = lowerLeft.X }, left, 0, 0),
        };
        var (array, vertices) = buffers[buffer = (buffer + 1) % Buffers];
        Rlgl.UpdateVertexBuffer(vertices, corners, 4 * sizeof(Vertex), 0);
        Rlgl.EnableVertexArray(array);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        Rlgl.DrawVertexArrayElements(0, 6, null);
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        DrawCalls++;
    }

    /// <summary>Call it when no shader is about to be loaded. The compiler's own functions take 6 MB on Linux, and come back when needed.</summary>
    public static void ReleaseCompiler()
    {
        if (!holdsCompiler || !OperatingSystem.IsLinux()) return;
        holdsCompiler = false;
        var release = (delegate* unmanaged<void>)FunctionOf("glReleaseShaderCompiler");
        if (release != null) release(); // not every driver for OpenGL 3.3 has it
    }

    public void Dispose()
    {
        Rlgl.UnloadShaderProgram(shader);
        Rlgl.UnloadShaderProgram(plainShader);
        foreach (var (array, vertices) in buffers)
        {
            Rlgl.UnloadVertexBuffer(vertices);
            Rlgl.UnloadVertexArray(array);
        }
    }

    /// <summary>
    /// From front to back, so that most pixels are drawn once. PERF: the depth test allows any order, so there is one draw call for each page.
    /// </summary>
    void DrawSolids(IReadOnlyList<Camera> cameras, int first, int end, Pages pages)
    {
        solidBatches.Clear();
        for (int i = end - 1; i >= first; i--)
        {
            var quads = cameras[i].List.Solids;
            for (int j = quads.Count - 1; j >= 0; j--) BatchOf(quads[j]).Count++;
        }
        int count = 0;
        foreach (ref var batch in CollectionsMarshal.AsSpan(solidBatches))
        {
            batch.End = count;
            count += batch.Count;
        }
        if (solids.Length < count * 4) solids = new Vertex[Math.Max(count * 4, solids.Length * 2)];
        for (int i = end - 1; i >= first; i--)
        {
            var quads = cameras[i].List.Solids;
            for (int j = quads.Count - 1; j >= 0; j--)
            {
                var quad = quads[j];
                int corner = BatchOf(quad).End++ * 4;
                (solids[corner], solids[corner + 1], solids[corner + 2], solids[corner + 3]) = (quad.A, quad.B, quad.C, quad.D);
            }
        }

        var (array, vertices) = buffers[buffer = (buffer + 1) % Buffers];
        fixed (Vertex* source = solids) Rlgl.UpdateVertexBuffer(vertices, source, count * 4 * sizeof(Vertex), 0);
        foreach (var batch in solidBatches) Draw(array, batch.Page, batch.Shading, batch.End - batch.Count, batch.Count, pages);
    }

    ref SolidBatch BatchOf(in SolidQuad quad)
    {
        var batches = CollectionsMarshal.AsSpan(solidBatches);
        var shading = quad.A.Shading;
        for (int i = 0; i < batches.Length; i++)
            if (batches[i].Page == quad.Page && batches[i].Shading == shading) return ref batches[i];
        solidBatches.Add(new SolidBatch(quad.Page, shading));
        return ref CollectionsMarshal.AsSpan(solidBatches)[^1];
    }

    void Draw(uint array, int page, Shading shading, int first, int count, Pages pages)
    {
        Use(shading);
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableTexture(pages.TextureOf(page));
        // PERF: knowing the range, a software renderer takes the corners as they come instead of looking each up: a twentieth more frames.
        const int triangles = 4, unsignedShorts = 0x1403;
        if (drawRange != null) drawRange(triangles, 0, count * 4 - 1, count * 6, unsignedShorts, 0, first * 4);
        else Rlgl.DrawVertexArrayElements(first * 6, count * 6, null);
        DrawCalls++;
    }

    void Begin(ViewPlace view)
    {
        const int beside = GuardBand / 2;
        Rlgl.Viewport(view.Left - beside * view.Width, view.Bottom - beside * view.Height, GuardBand * view.Width, GuardBand * view.Height);
        Rlgl.EnableScissorTest();
        Clip(null, view);
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(0);
        shading = null;
    }

    static void End(ViewPlace view)
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.Viewport(view.Left, view.Bottom, view.Width, view.Height);
    }

    void Use(Shading next)
    {
        if (next == shading) return;
        shading = next;
        // Before the shader, because the library resets it when the blend mode changes.
        Rlgl.SetBlendFactors(One, next == Shading.Plain ? OneMinusAlpha : next == Shading.Light ? OneMinusColour : OneMinusSecondColour, Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Rlgl.EnableShader(next == Shading.Mixed ? shader : plainShader);
    }

    static uint LoadQuadShader(string fragment) => LoadShader("quads.vertex", fragment, $"#define GUARD_BAND {GuardBand}.0");

    /// <param name="definitions">Preprocessor lines.</param>
    internal static uint LoadShader(string vertex, string fragment, string definitions = "")
    {
        holdsCompiler = true;
        fixed (byte* vertexText = Text(vertex, definitions))
        fixed (byte* fragmentText = Text(fragment, definitions))
        {
            uint program = Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
            if (program == 0 || program == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException($"The graphics card refuses the shader {fragment}.");
            return program;
        }

        static byte[] Text(string name, string definitions)
        {
            using var stream = typeof(Renderer).Assembly.GetManifestResourceStream(name)!;
            using var reader = new StreamReader(stream);
            // The version must stay in the first line.
            return [.. Encoding.UTF8.GetBytes($"{reader.ReadLine()}\n{definitions}\n{reader.ReadToEnd()}"), 0];
        }
    }

    static void Clip(Area? clip, ViewPlace view)
    {
        if (clip is not { } area)
        {
            Rlgl.Scissor(view.Left, view.Bottom, view.Width, view.Height);
            return;
        }
        var pixels = PixelsOf(area, view.Size).Intersect(new Area(Vector2.Zero, view.Size));
        var size = Vector2.Max(pixels.Size, Vector2.Zero);
        Rlgl.Scissor(view.Left + (int)pixels.Min.X, view.Bottom + (int)pixels.Min.Y, (int)size.X, (int)size.Y);
    }

    /// <summary>The pixels that a clip leaves visible, from the lower left corner of the view.</summary>
    /// <param name="view">Its size in pixels. It is rounded, so the scales of its width and its height differ a little.</param>
    public static Area PixelsOf(in Area clip, Vector2 view)
    {
        var scale = view / Rendering.ViewSize;
        return new Area(Vector2.Round(clip.Min * scale), Vector2.Round(clip.Max * scale));
    }

    /// <summary>
    /// A function of the driver that the library has looked up but does not offer. Importing it from the system's OpenGL library would fail
    /// where that exports only the oldest functions.
    /// </summary>
    /// <returns>Null if the driver lacks it.</returns>
    static void* FunctionOf(string name) => *(void**)NativeLibrary.GetExport(NativeLibrary.Load("raylib", typeof(Renderer).Assembly, null), "glad_" + name);

    (uint Array, uint Vertices) MakeBuffer(ushort[] corners)
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint vertices = Rlgl.LoadVertexBuffer(null, QuadsPerBuffer * 4 * sizeof(Vertex), true);
        const int floats = 0x1406, bytes = 0x1401;
        uint place = 0;
        int offset = 0;
        Attribute(4, floats, 16); // position
        Attribute(2, floats, 8);  // uv
        Attribute(4, bytes, 4);   // tint
        Attribute(4, bytes, 4);   // flash
        Attribute(4, bytes, 4);   // look
        fixed (ushort* source = corners) Rlgl.LoadVertexBufferElement(source, corners.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        return (array, vertices);

        void Attribute(int parts, int type, int size)
        {
            Rlgl.EnableVertexAttribute(place);
            Rlgl.SetVertexAttribute(place, parts, type, type == bytes, sizeof(Vertex), offset);
            place++;
            offset += size;
        }
    }

    /// <param name="End">The number of the quad after its last.</param>
    record struct SolidBatch(int Page, Shading Shading, int Count = 0, int End = 0);
}
