using System.Text;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Applies the cameras' filters to what has been drawn so far. A frame with filters is drawn to a render target, which each filter copies
/// to a second one, and the last filter to the window. A frame without filters costs nothing extra.
/// </summary>
sealed unsafe class FilterStage : IDisposable
{
    /// <summary>The number of calls of <see cref="Tidy"/> after which unused render targets are released.</summary>
    const int Patience = 2;

    readonly Dictionary<(bool Breaks, bool Blurs, bool Closes), Variant> variants = [];
    readonly Dice dice = new();
    RenderTexture2D canvas, other;
    int idle; // calls of Tidy since the last use

    /// <returns>The index of the last camera that has a filter on, or -1.</returns>
    public static int LastFiltered(IReadOnlyList<Camera> cameras)
    {
        int last = cameras.Count - 1;
        while (last >= 0 && !cameras[last].Filters.IsAnyOn) last--;
        return last;
    }

    /// <summary>Redirects drawing to the render target.</summary>
    /// <returns>The view's rectangle on the render target.</returns>
    public ViewPlace Begin(ViewPlace view)
    {
        idle = 0;
        if (canvas.Texture.Width != view.Width || canvas.Texture.Height != view.Height)
        {
            Unload();
            canvas = Window.LoadRenderTexture(view.Width, view.Height);
        }
        Rlgl.EnableFramebuffer(canvas.Id);
        Rlgl.Viewport(0, 0, view.Width, view.Height);
        Rlgl.ClearScreenBuffers();
        return new ViewPlace(0, 0, view.Width, view.Height);
    }

    public void Apply(Filters values, Renderer renderer)
    {
        // Rarely needed: one frame seldom has two cameras with filters.
        if (other.Id == 0) other = Window.LoadRenderTexture(canvas.Texture.Width, canvas.Texture.Height);
        (canvas, other) = (other, canvas);
        Rlgl.EnableFramebuffer(canvas.Id);
        Rlgl.ClearScreenBuffers(); // the depth of what was drawn here before
        Copy(other, values, renderer);
    }

    /// <summary>Applies the last filter while copying to the previous target, where drawing continues.</summary>
    public void End(Filters values, uint target, ViewPlace view, Renderer renderer)
    {
        if (target == 0) Rlgl.DisableFramebuffer();
        else Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(view.Left, view.Bottom, view.Width, view.Height);
        Copy(canvas, values, renderer);
    }

    /// <summary>Call regularly. Fights use filters now and then, and the targets take 8 MB.</summary>
    public void Tidy()
    {
        if (canvas.Id != 0 && ++idle > Patience) Unload();
    }

    public void Dispose()
    {
        Unload();
        foreach (var variant in variants.Values) Rlgl.UnloadShaderProgram(variant.Shader);
    }

    void Copy(RenderTexture2D from, Filters values, Renderer renderer)
    {
        var kind = (Breaks: values.BrokenGlass > 0, Blurs: values.NoiseBlur > 0, Closes: values.Circle > 0);
        if (!variants.TryGetValue(kind, out var variant)) variants[kind] = variant = new Variant(kind.Breaks, kind.Blurs, kind.Closes);
        Rlgl.EnableShader(variant.Shader);
        var strengths = new Vector4(values.WhiteFlash, values.BrokenGlass, values.NoiseBlur, values.Circle);
        var units = Rendering.ViewSize;
        float chance = dice.Next(0f, 100f);
        const int one = 0, two = 1, four = 3; // how many numbers a uniform has
        Rlgl.SetUniform(variant.Size, &units, two, 1);
        Rlgl.SetUniform(variant.Filters, &strengths, four, 1);
        Rlgl.SetUniform(variant.Seed, &chance, one, 1);
        Rlgl.DisableColorBlend();
        renderer.DrawSheet(from.Texture.Id);
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    void Unload()
    {
        // Unloading a render target binds the window, but screenshots are drawn elsewhere.
        uint target = Rlgl.GetActiveFramebuffer();
        if (canvas.Id != 0) Window.UnloadRenderTexture(canvas);
        if (other.Id != 0) Window.UnloadRenderTexture(other);
        (canvas, other) = (default, default);
        Rlgl.EnableFramebuffer(target);
    }

    /// <summary>PERF: the costly filters are compiled in or out, because a software renderer runs both sides of every branch.</summary>
    sealed class Variant
    {
        public Variant(bool breaks, bool blurs, bool closes)
        {
            Shader = Renderer.LoadShader("filter.vertex", "filter.fragment",
                $"#define BREAKS {Text(breaks)}\n#define BLURS {Text(blurs)}\n#define CLOSES {Text(closes)}");
            (Size, Filters, Seed) = (Find("size"), Find("filters"), Find("seed"));
        }

        public uint Shader { get; }
        public int Size { get; }
        public int Filters { get; }
        public int Seed { get; }

        static string Text(bool value) => value ? "true" : "false";

        int Find(string name)
        {
            fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0")) return Rlgl.GetLocationUniform(Shader, (sbyte*)text);
        }
    }
}
