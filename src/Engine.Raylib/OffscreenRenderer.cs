/*
 * Opens a small hidden window only for its graphics context, and has the loop's screen draw into a
 * texture of the requested size. After a frame is drawn, Take copies that texture into a bitmap,
 * and Save lays the collected bitmaps out in a grid and writes them as one PNG. The window belongs
 * to this object and closes with it.
 */
using SkiaSharp;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Engine.Raylib;

/// <summary>Takes screenshots of a loop at any size without showing a window.</summary>
public sealed class OffscreenRenderer : IDisposable
{
    readonly Screen screen;
    readonly RenderTexture2D film;
    readonly List<SKBitmap> taken = [];

    public OffscreenRenderer(Loop loop, int width, int height)
    {
        VirtualDisplay.Require();
        Window.SetTraceLogLevel(TraceLogLevel.Error);
        // Raylib reads the flags when it creates the window, so they must be set before
        // InitWindow.
        Window.SetConfigFlags(ConfigFlags.HiddenWindow);
        Window.InitWindow(64, 64, nameof(OffscreenRenderer));
        film = Window.LoadRenderTexture(width, height);
        // The framebuffer stays bound after the constructor, so drawing lands in the texture
        // rather than in the 64 by 64 window.
        Rlgl.EnableFramebuffer(film.Id);
        screen = new Screen(loop, isPatient: true);
        screen.Open();
        screen.Fit(width, height);
        loop.Rendering.Screen = screen;
    }

    public int DrawCalls => screen.DrawCalls;

    /// <summary>Blocks until the GPU has finished drawing. Used for measurements.</summary>
    public static unsafe void Finish() => Window.MemFree(Rlgl.ReadScreenPixels(1, 1));

    /// <summary>Captures the last frame and appends it to the right of the earlier captures.</summary>
    public unsafe void Take()
    {
        int width = film.Texture.Width, height = film.Texture.Height;
        var pixels = (byte*)Rlgl.ReadTexturePixels(film.Texture.Id, width, height, film.Texture.Format);
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // The GPU stores the bottom row first.
        for (int row = 0; row < height; row++)
            new ReadOnlySpan<byte>(pixels + (height - 1 - row) * width * 4, width * 4).CopyTo(bitmap.GetPixelSpan().Slice(row * bitmap.RowBytes, width * 4));
        // Raylib allocated the pixels outside the garbage collector's reach, so they are freed by
        // hand once the rows are copied.
        Window.MemFree(pixels);
        taken.Add(bitmap);
    }

    /// <summary>Writes the captures as one PNG.</summary>
    public void Save(string path)
    {
        const int maxInARow = 6;
        // Eight captures give 6 columns and (8 + 5) / 6 = 2 rows; the last, at index 7, lands in
        // column 1 of row 1.
        int columns = Math.Min(taken.Count, maxInARow), rows = (taken.Count + maxInARow - 1) / maxInARow;
        var (wide, high) = (film.Texture.Width, film.Texture.Height);
        using var strip = new SKBitmap(columns * wide, rows * high, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using (var canvas = new SKCanvas(strip))
        {
            for (int i = 0; i < taken.Count; i++) canvas.DrawBitmap(taken[i], i % columns * wide, i / columns * high, SKSamplingOptions.Default);
        }
        using var stream = File.Create(path);
        strip.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        foreach (var bitmap in taken) bitmap.Dispose();
        // The screen and the texture go before the window, because closing it destroys the
        // graphics context they live in.
        screen.Dispose();
        Window.UnloadRenderTexture(film);
        Window.CloseWindow();
    }
}
