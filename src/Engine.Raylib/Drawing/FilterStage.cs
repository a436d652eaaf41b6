using System.Text;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Applies the cameras' filters to what has been drawn so far. A frame with filters is drawn to a render target, which each filter copies
/// to a second one. A frame without filters costs nothing extra.
/// </summary>
sealed unsafe class FilterStage : IDisposable
{
    readonly uint shader = Renderer.LoadShader("filter.vertex", "filter.fragment");
    readonly int size, filters, seed;
    readonly Dice dice = new();
    RenderTexture2D canvas, other;

    public FilterStage() => (size, filters, seed) = (Find("size"), Find("filters"), Find("seed"));

    public static bool IsNeeded(IReadOnlyList<Camera> cameras)
    {
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i].Filters.IsAnyOn) return true;
        return false;
    }

    /// <summary>Redirects drawing to the render target.</summary>
    /// <returns>The view's rectangle on the render target.</returns>
    public ViewPlace Begin(ViewPlace view)
    {
        if (canvas.Texture.Width != view.Width || canvas.Texture.Height != view.Height)
        {
            Unload();
            canvas = Window.LoadRenderTexture(view.Width, view.Height);
            other = Window.LoadRenderTexture(view.Width, view.Height);
        }
        Rlgl.EnableFramebuffer(canvas.Id);
        Rlgl.Viewport(0, 0, view.Width, view.Height);
        Rlgl.ClearScreenBuffers();
        return new ViewPlace(0, 0, view.Width, view.Height);
    }

    public void Apply(Filters values, Renderer renderer)
    {
        (canvas, other) = (other, canvas);
        Rlgl.EnableFramebuffer(canvas.Id);
        Copy(other, new Vector4(values.WhiteFlash, values.BrokenGlass, values.NoiseBlur, values.Circle), renderer);
    }

    /// <summary>Copies the render target to the previous target.</summary>
    public void End(uint target, ViewPlace view, Renderer renderer)
    {
        if (target == 0) Rlgl.DisableFramebuffer();
        else Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(view.Left, view.Bottom, view.Width, view.Height);
        Copy(canvas, Vector4.Zero, renderer);
    }

    public void Dispose()
    {
        Unload();
        Rlgl.UnloadShaderProgram(shader);
    }

    void Copy(RenderTexture2D from, Vector4 values, Renderer renderer)
    {
        Rlgl.EnableShader(shader);
        var units = Scenery.ViewSize;
        float chance = dice.Next(0f, 100f);
        const int one = 0, two = 1, four = 3; // how many numbers a uniform has
        Rlgl.SetUniform(size, &units, two, 1);
        Rlgl.SetUniform(filters, &values, four, 1);
        Rlgl.SetUniform(seed, &chance, one, 1);
        Rlgl.DisableColorBlend();
        renderer.DrawSheet(from.Texture.Id);
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    int Find(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0")) return Rlgl.GetLocationUniform(shader, (sbyte*)text);
    }

    void Unload()
    {
        if (canvas.Id == 0) return;
        Window.UnloadRenderTexture(canvas);
        Window.UnloadRenderTexture(other);
    }
}
