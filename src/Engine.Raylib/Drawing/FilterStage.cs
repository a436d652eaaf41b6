using System.Runtime.InteropServices;
using System.Text;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>
/// Applies a camera's filters to what has been drawn so far: it copies the view, and draws the copy back through them. A frame without filters
/// costs nothing extra.
/// </summary>
sealed unsafe partial class FilterStage : IDisposable
{
    /// <summary>The number of calls of <see cref="Tidy"/> after which the unused copy is released.</summary>
    const int Patience = 2;

    readonly Dictionary<(bool Breaks, bool Blurs, bool Closes), Variant> variants = [];
    readonly Dice dice = new();
    uint framebuffer, copy;
    (int Width, int Height) size;
    int idle; // calls of Tidy since the last use

    /// <param name="view">The viewport.</param>
    public void Apply(Filters values, ViewPlace view, Renderer renderer)
    {
        const int drawn = 0x8CA9, colours = 0x4000;
        idle = 0;
        uint target = Rlgl.GetActiveFramebuffer();
        if (size != (view.Width, view.Height))
        {
            Unload();
            size = (view.Width, view.Height);
            copy = Rlgl.LoadTexture(null, view.Width, view.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            framebuffer = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(framebuffer, copy, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            Rlgl.EnableFramebuffer(target);
        }
        Rlgl.BindFramebuffer(drawn, framebuffer);
        Blit(view.Left, view.Bottom, view.Left + view.Width, view.Bottom + view.Height, 0, 0, view.Width, view.Height, colours);
        Rlgl.EnableFramebuffer(target);
        DrawBack(values, renderer);
    }

    /// <summary>Call regularly. Fights use filters now and then, and the copy takes 4 MB.</summary>
    public void Tidy()
    {
        if (copy != 0 && ++idle > Patience) Unload();
    }

    public void Dispose()
    {
        Unload();
        foreach (var variant in variants.Values) Rlgl.UnloadShaderProgram(variant.Shader);
    }

    void DrawBack(Filters values, Renderer renderer)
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
        renderer.DrawSheet(copy);
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    // The binding has no parameters. The library takes the third and fourth for a size, but passes them on as the opposite corner.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(int left, int bottom, int right, int top, int toLeft, int toBottom, int toRight, int toTop, int buffers);

    void Unload()
    {
        if (copy == 0) return;
        // Unloading a framebuffer binds the window, but screenshots are drawn elsewhere.
        uint target = Rlgl.GetActiveFramebuffer();
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(copy);
        (copy, size) = (0, default);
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
