using Thornvale.Engine.Raylib.Letters;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>The game's view inside an area of pixels: as large as fits, in the middle.</summary>
readonly record struct ViewPlace(int Left, int Bottom, int Width, int Height)
{
    public static ViewPlace Inside(int width, int height)
    {
        var view = Scenery.ViewSize;
        float scale = MathF.Max(MathF.Min(width / view.X, height / view.Y), .05f);
        int wide = (int)MathF.Round(view.X * scale), tall = (int)MathF.Round(view.Y * scale);
        return new ViewPlace((width - wide) / 2, (height - tall) / 2, wide, tall);
    }

    public float Scale => Width / Scenery.ViewSize.X;
}

/// <summary>Shows what the cameras see, in the window or on a picture of its own.</summary>
sealed class Screen : IScreen, IDisposable
{
    readonly Pages pages = new();
    readonly Renderer renderer = new();
    readonly Atlas atlas;
    ViewPlace view;

    public Screen(Loop loop)
    {
        atlas = new Atlas(loop.Content, pages);
        loop.Scenery.Pictures = atlas;
        loop.Scenery.Glyphs = new LetterBook(pages, () => atlas.Scale);
        loop.Scenery.Screen = this;
    }

    public Vector2 ViewPixels => new(view.Width, view.Height);

    /// <summary>What is left free beside the view.</summary>
    public Color Margin { get; set; } = Color.Parse("#0E1138");

    public int DrawCalls => renderer.DrawCalls;

    public void Fit(int width, int height)
    {
        view = ViewPlace.Inside(width, height);
        atlas.Scale = view.Scale;
    }

    public void Show(IReadOnlyList<Camera> cameras)
    {
        renderer.StartFrame();
        Rlgl.ClearColor(Color.Byte(Margin.R), Color.Byte(Margin.G), Color.Byte(Margin.B), 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.Viewport(view.Left, view.Bottom, view.Width, view.Height);
        foreach (var camera in cameras) renderer.Draw(camera.List, pages, view);
    }

    public void Dispose()
    {
        renderer.Dispose();
        pages.Dispose();
    }
}
